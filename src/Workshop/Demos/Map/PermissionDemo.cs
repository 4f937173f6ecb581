namespace orvel.game;

/// <summary>The first scene on a system that refuses what it is asked for.</summary>
public sealed class PermissionDemo : Demo
{
    public override Color Background => LoadingParts.Cloth;

    public override void Build()
    {
        World.Current.SetSingle<IPermissions>(new Refusing());
        var loader = PermissionPanel.AddLoader(new("Loader"));

        // It would go on to the title.
        loader.Enabled = false;
        loader.CheckPermission(LauncherLoader.WRITE_EXTERNAL_STORAGE);
    }

    private sealed class Refusing : IPermissions
    {
        public int SystemVersion => 30;

        public bool IsGranted(string permission) => false;

        public void Request(string permission, Action<bool> answered) => answered(false);

        public void OpenSettings() => Log.Info("The system's settings would open.");
    }
}
