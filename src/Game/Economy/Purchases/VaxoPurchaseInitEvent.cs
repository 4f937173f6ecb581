namespace orvel.game;

/// <summary>The steps by which the way to the store is set up.</summary>
public enum VaxoPurchaseInitEvent
{
    ManagerInit,
    ManagerInitSucc,
    ManagerInitFailed,
    PlatformInit,
    PlatformInitSucc,
    PlatformInitFailed,
}
