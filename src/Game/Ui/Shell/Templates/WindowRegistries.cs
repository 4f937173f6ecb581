/*
 * Fills the three registries the shell reads: layers, windows, and the window each scene opens
 * with. Screens feeds both the window and the scene registry, OpenedByName only the window
 * registry. The one exception is the main menu, which is also tied to a scene when the game has no
 * home. Registering a name here builds nothing; the contents come from the template registered
 * under that name.
 */
namespace orvel.game;

/// <summary>The layers of windows, the windows themselves, and the scenes that open one. A new window gets a line here.</summary>
public sealed class WindowRegistries : TemplateBook
{
    /// <summary>
    /// Each row is used twice, so adding one both makes the window known and ties it to its scene.
    /// </summary>
    private static readonly (SceneType Scene, string Window, string What)[] Screens =
    [
        (SceneType.Orvel_Loading, nameof(Window_Loading), "Between two scenes"),
        (SceneType.Orvel_LevelSelect, Window_LevelSelect.NAME, "The garden with its levels"),
        (SceneType.PlayScene, Window_Playing.NAME, "The buttons over a level"),
    ];

    private static readonly (string Window, string What)[] OpenedByName =
    [
        (nameof(Window_MainMenu), "The shell's own title"),
        (PopUp_LevelWin.NAME, "A level is won"),
        (PopUp_AddFiveStep.NAME, "Out of moves"),
        (PropBuyBox.NAME, "Boosters for coins"),
        (PopUp_Energy.NAME, "Lives for coins or a video"),
        (PopUp_Shop.NAME, "Coins for money"),
        (PopUp_Award.NAME, "What the player has just been given"),
        (Popup_AwardStar.NAME, "The next star gift"),
        (Popup_ExtraAward.NAME, "A surprise for a video"),
        (PopUp_ShowLevel.NAME, "The chapters"),
        (PopUp_MainOption.NAME, "Settings"),
        (PopUp_QiutGame.NAME, "Leave the level?"),
        (PopUp_Tips.NAME, "One line to know"),
    ];

    public override void Register(TemplateSet templates)
    {
        templates.Register(UI_LayerRegisterData.TemplatePath, static root =>
        {
            var layers = root.AddComponent<UI_LayerRegisterData>();
            layers.AddNewAtomData(WindowLayer.Scene, "Whole screens, below the boxes", UIOrder.Windows);
            layers.AddNewAtomData(WindowLayer.PopUp, "Over the boxes", UIOrder.PopUps);
        });
        templates.Register(UI_WindowRegisterData.TemplatePath, static root =>
        {
            // The main menu is registered here whether or not the game has a home.
            var windows = root.AddComponent<UI_WindowRegisterData>();
            foreach (var (_, window, what) in Screens) windows.AddNewAtomData(window, what, window);
            foreach (var (window, what) in OpenedByName) windows.AddNewAtomData(window, what, window);
        });
        templates.Register(UI_SceneRegisterData.TemplatePath, static root =>
        {
            var scenes = root.AddComponent<UI_SceneRegisterData>();
            foreach (var (scene, window, _) in Screens) Open(scene, window);

            // The title of a game with a home is a scene of its own.
            if (!GameScene.HasHome) Open(SceneType.MenuScene, nameof(Window_MainMenu));

            // Puts the window as the only entry in the scene's Scene layer. If the registry
            // returns null for the scene, nothing is added and no error is raised.
            void Open(SceneType scene, string window) =>
                scenes.AddNewSceneRegisterAtomData(scene.ToString())?.sceneLayerDic_.Add(WindowLayer.Scene, [window]);
        });
    }
}
