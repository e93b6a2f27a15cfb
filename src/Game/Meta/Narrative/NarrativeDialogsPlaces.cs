namespace Tilewind.Meta.Narrative;

/// <summary>The moments at which a level may have something to tell; configuration rows hold the names.</summary>
public enum NarrativeDialogsPlaces
{
    Info = 0,
    VipEnd = 1,
    LevelStartMatch3 = 2,
    LevelFinishedCityMap = 3,
}
