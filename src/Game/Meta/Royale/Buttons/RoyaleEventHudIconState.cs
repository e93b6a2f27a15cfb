namespace Tilewind.Meta.Royale.Buttons;

public enum RoyaleEventHudIconState
{
    ReadyToJoin = 0,
    Playing = 1,

    /// <summary>In the cool-down after a won round.</summary>
    Won = 2,

    /// <summary>In the cool-down after a lost round.</summary>
    Lost = 3,
    TimeIsOut = 4,
}
