namespace orvel.game;

/// <summary>The level editor, with a level open.</summary>
public class EditorDemo : Demo
{
    protected virtual int Level => 12;

    /// <summary>The controls that are pressed, one after the other.</summary>
    protected virtual string[] Presses => ["CB_EditMode", "BTN_Preset1"];

    public override void Build() => Starter.Instance.StartRoutine(Start());

    private IEnumerator<Wait?> Start()
    {
        yield return null;
        var world = World.Current;
        GameConfig.Instance.LoadNow();
        GameManager.Instance.User = UserModel.Create(true);
        GameScene.RegisterAll(world);
        UI_Manager.OnInitializeLoad();
        LevelEditorManager.Instance.LevelToOpen = Level;
        GameManager.Instance.ChangeScene(SceneType.LevelEditorScene, false);
        foreach (var name in Presses)
        {
            yield return Wait.Seconds(0.3);
            for (var press = WindowScriptSteps.Press(name); press.MoveNext();) yield return press.Current;
        }
    }

    /// <summary>Outlives the demo's own scene.</summary>
    private sealed class Starter : Singleton<Starter>;
}
