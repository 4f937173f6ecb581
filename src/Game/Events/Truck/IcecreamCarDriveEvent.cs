namespace orvel.game;

/// <summary>In a scene: the truck comes or goes.</summary>
public sealed class IcecreamCarDriveEvent : VehicleDrivesEvent
{
    protected override Vehicle? Vehicle => IcecreamCar.instance;
}
