namespace Tilewind.Match3.Assist;

/// <summary>What can be asked of the assist besides its usual help.</summary>
public enum AssistInput
{
    TileKindAim = 1,
    Automatches = 2,
    SpecialLuckDefine = 3,
}
