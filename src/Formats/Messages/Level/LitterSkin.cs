namespace Tilewind.Formats.Messages.Level;

/// <summary>How the litter pieces of a level look.</summary>
public enum LitterSkin
{
    Green = 0,
    GreenWithPattern = 1,
    Purple = 2,
    PurpleWithPattern = 3,
    Yellow = 4,
    YellowWithPattern = 5,
}
