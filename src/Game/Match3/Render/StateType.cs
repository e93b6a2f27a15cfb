/*
 * Gives each state its own bit, so that several can run at once, and names the masks that
 * AnimationProcess checks before starting a wave.
 */
namespace Tilewind.Match3.Render;

/// <summary>The states of a tile's view.</summary>
[Flags]
public enum StateType
{
    None = 0,
    Fall = 2,
    Settle = 4,
    Destroy = 8,
    SubtleShockwave = 16,
    Shockwave = 32,
    Hint = 64,
    Hide = 128,
    Shaking = 256,

    All = Fall | Settle | Destroy | SubtleShockwave | Shockwave | Hint | Hide | Shaking,
    SubtleShockwaveCheck = Fall | Settle | SubtleShockwave | Shockwave,
    ShockwaveCheck = Fall | Settle | Shockwave,
}
