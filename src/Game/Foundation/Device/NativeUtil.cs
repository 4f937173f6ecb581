namespace Velkit;

/// <summary>What the game wants to know about the machine.</summary>
public static class NativeUtil
{
    private const string DeviceKey = "DeviceUniqueIdentifier";

    /// <summary>
    /// A desktop has no advertising id. This one is drawn at the first question and says nothing about the machine.
    /// </summary>
    public static DeviceID GetDeviceIdentifier()
    {
        var preferences = Preferences.Current;
        if (preferences.GetString(DeviceKey, "").Length == 0)
        {
            preferences.SetString(DeviceKey, Guid.NewGuid().ToString("N"));
            preferences.Save();
        }

        return new(0, preferences.GetString(DeviceKey, ""));
    }

    /// <summary>Per cent; -1 without a battery.</summary>
    public static int GetBatteryQuantity() => Battery.Current.Read().Percent;

    public static bool GetIsCharging() => Battery.Current.Read().IsCharging;

    /// <summary>A desktop has no mobile operator.</summary>
    public static string GetSimOperatorName() => "unavailable";

    /// <summary>Bytes left where the player's files are.</summary>
    public static long GetFreeDiskSpace() => GetFreeDiskSpace(World.Current.Folders.Data);

    /// <summary>The same where a file is. A share on a network of Windows doesn't tell, and counts as endless.</summary>
    public static long GetFreeDiskSpace(string path) =>
        path.StartsWith(@"\\", StringComparison.Ordinal) ? long.MaxValue : new DriveInfo(path).AvailableFreeSpace;
}
