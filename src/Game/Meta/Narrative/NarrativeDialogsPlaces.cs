namespace Tilewind.Meta.Narrative;

/// <summary>The moments of a level at which a dialog can play, named in configuration rows.</summary>
public enum NarrativeDialogsPlaces
{
    Info = 0,
    VipEnd = 1,
    LevelStartMatch3 = 2,
    LevelFinishedCityMap = 3,
}
