namespace Tilewind.Formats.Messages.Save.Events;

/// <summary>How the last level of a royale ended.</summary>
public enum RoyaleEventMatchFinishStatus
{
    None = 0,
    WinRound = 1,
    LossRound = 2,
    WinStep = 3,
}
