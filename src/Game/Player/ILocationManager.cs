namespace Tilewind.Player;

/// <summary>Knows the locations of the map.</summary>
public partial interface ILocationManager
{
    ILocation MainProgressionLocation { get; }
}
