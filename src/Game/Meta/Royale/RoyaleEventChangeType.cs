namespace Tilewind.Meta.Royale;

/// <summary>What has happened in a round since the player last saw the main modal.</summary>
public enum RoyaleEventChangeType
{
    None = 0,
    Loss = 1,
    TimeIsOut = 2,
    WinStep = 3,
    WinRound = 4,
}
