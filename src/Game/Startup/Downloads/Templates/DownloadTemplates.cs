/*
 * Builds the scene objects for the download box and its side button. Register ties each builder to
 * a path; the box's path is the one named in the Box attribute of ResourcesDownloadBox. BuildBox
 * makes the panel first, hands its parts to a new ResourcesDownloadBox, and last connects the
 * start, pause and close buttons to that box's methods.
 */
namespace orvel.game;

/// <summary>The box about files on their way, and its side button.</summary>
public sealed class DownloadTemplates : TemplateBook
{
    public const string EntryPath = "MapUI/DownloadStatusEntry";

    public override void Register(TemplateSet templates)
    {
        templates.Register("Popup/ResourcesDownloadBox", BuildBox);
        templates.Register(EntryPath, static root =>
        {
            root.GetUiRect().Place(0, 0, 140, 140);
            // This name and the two status names below form the paths that
            // BrumeUIDownloadStatusBoxEntry looks up, so a rename must be made in both places.
            var button = root.AddButton("buttonDownload", HouseStyle.Art("button_round_blue"), 0, 0, 140, 140).Object;
            button.AddComponent<HighLightButton>();
            button.AddImage("Parcel", MailTemplates.Art("parcel"), 0, 6, 104, 104);
            button.AddRoundButton("connectStatus", "play", 46, -42, 58, "button_round_green").Enabled = false;
            button.AddRoundButton("disconnectStatus", "pause", 46, -42, 58).Enabled = false;
        });
    }

    private static void BuildBox(SceneObject root)
    {
        var panel = root.AddBoxPanel(900, 860, "download.title");
        panel.Object.AddShowcase("Showcase", ShowcaseLook.Blue, 0, 160, 780, 290)
            .AddImage("Parcel", MailTemplates.Art("parcel"), 0, 0, 240, 240);
        var info = panel.Object.AddBox("downloadInfoView");
        info.AddText("Text", "", 0, -50, 780, 100, 42).Says("download.text");
        var track = info.AddProgressBar("downloadProgress", 0, -140, 760, 56, "bar_fill_green");
        // Start and pause share one place, as the box shows at most one of them at a time.
        var pause = info.AddTextButton("downloadPauseButton", ButtonLook.Blue, "", 0, -318, 400, 124).Says("download.pause");
        var start = info.AddTextButton("downloadStartButton", ButtonLook.Green, "", 0, -318, 400, 124).Says("download.start");
        // The disconnect text hangs on the panel and not on the info box, so it can show while
        // that one is hidden.
        var box = root.AddComponent(new ResourcesDownloadBox
        {
            mainContent = panel.Object,
            disconnectView = panel.Object.AddText("disconnectView", "", 0, -180, 740, 260, 48).Says("network.none").Object,
            downloadInfoView = info,
            downloadSize = info.AddText("downloadSize", "", 0, -208, 500, 60, 42),
            downloadCount = info.AddCaption("downloadCount", "", 0, -138, 300, 54, 42),
            downloadProgress = track.Object.AddComponent(new ProgressBar { FillImage = track.Object.GetComponent<Image>() }),
            downloadStartButton = start.Object,
            downloadPauseButton = pause.Object,
        });
        start.Clicked += box.OnStart;
        pause.Clicked += box.OnPause;
        panel.AddCloseButton().Clicked += box.OnClose;
    }
}
