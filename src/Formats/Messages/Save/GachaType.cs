namespace Tilewind.Formats.Messages.Save;

/// <summary>A prize wheel.</summary>
public enum GachaType
{
    FreeSpin = 0,
    OutOfMoves = 1,
}
