namespace Tilewind.Player;

/// <summary>Knows the locations of the map.</summary>
public partial interface ILocationManager
{
    ILocation MainProgressionLocation { get; }

    /// <summary>The stage reached in a level of the main progression; 0 for one that was never won.</summary>
    int GetLevelStage(string levelUid);
}
