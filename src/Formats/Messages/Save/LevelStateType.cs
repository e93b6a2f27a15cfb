namespace Tilewind.Formats.Messages.Save;

/// <summary>Whether a level can be played.</summary>
public enum LevelStateType
{
    Invisible = 0,
    Lock = 1,
    AvailableToPlay = 3,
}
