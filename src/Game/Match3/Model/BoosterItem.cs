namespace Tilewind.Match3.Model;

/// <summary>The boosters that are used or placed during a level, one bit each.</summary>
[Flags]
public enum BoosterItem
{
    None = 0,
    Reshuffle = 0x1,
    Shovel = 0x2,
    CreateLineBreaker = 0x4,
    CreateBomb = 0x8,
    CreateColorBomb = 0x10,
    Balloon = 0x20,
    Wind = 0x40,
    Rain = 0x80,
    ExtraMove = 0x100,
    CreatePropeller = 0x200,
    CreateBombButler = 0x400,
    CreateColorBombButler = 0x800,
    CreateLineBreakerButler = 0x1000,
    CreatePropellerButler = 0x2000,
    Vertical = 0x4000,
    Horizontal = 0x8000,
    All = 0xFFFF,
}
