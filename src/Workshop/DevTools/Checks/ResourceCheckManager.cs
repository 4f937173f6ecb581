namespace orvel.game;

/// <summary>
/// Watches textures by a part of their name, and complains where they are in the wrong kind of scene: "0|name" belongs to
/// the home, any other to levels.
/// </summary>
public sealed class ResourceCheckManager : Singleton<ResourceCheckManager>
{
    private const double CheckDelay = 3;

    private string _textureName = "";
    private bool _finishCheck;
    private Routine? _walk;

    public void Init(string textureName)
    {
        Reset();
        _textureName = textureName;
        _walk?.Stop();
    }

    public void Reset()
    {
        DelayCheckTextureInMemory();
        _finishCheck = false;
    }

    /// <summary>Visits every level from this one on, and the home before each.</summary>
    public void RunRobot(int beginLevel)
    {
        Reset();
        _walk?.Stop();
        if (_textureName.Length > 0) _walk = StartRoutine(DelayRunRobot(beginLevel));
    }

    public void CheckTextureInMemory() => After(CheckDelay, DelayCheckTextureInMemory);

    public void DelayCheckTextureInMemory()
    {
        if (_textureName.Length == 0) return;
        var parts = _textureName.Split('|');
        var isMap = GameManager.Instance.isMapScene;
        if ((parts is ["0", _, ..]) != isMap)
        {
            foreach (var texture in AssetStore.Current.TexturesInMemory.Where(texture => texture.Name.Contains(parts[^1])))
                GameDebug.LogErrorFormat(
                    isMap ? "{0} should not in Map........." : "{0} should not in Level.........", texture.Name);
        }

        _finishCheck = true;
    }

    protected override void OnCreated() => Subscriptions.Of(this)
        .On(BrumeEnvController.InitFinishedEvent, CheckTextureInMemory)
        .On(LevelController.LEVEL_OPENED_EVENT, CheckTextureInMemory);

    private IEnumerator<Wait?> DelayRunRobot(int first)
    {
        for (var level = first; level <= GameConfig.Instance.LastReleasedLevel; level++)
        {
            foreach (var go in (Action[])[GameManager.Instance.GotoMapScene, () => GameManager.Instance.GotoLevelScene(level)])
            {
                _finishCheck = false;
                go();
                yield return Wait.Until(() => _finishCheck);
                yield return Wait.Seconds(1);
            }
        }
    }
}
