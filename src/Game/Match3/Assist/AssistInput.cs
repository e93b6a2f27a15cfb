namespace Tilewind.Match3.Assist;

/// <summary>Special requests to the assist.</summary>
public enum AssistInput
{
    TileKindAim = 1,
    Automatches = 2,
    SpecialLuckDefine = 3,
}
