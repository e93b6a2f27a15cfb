/*
 * Gives each kind its own bit, so values can be combined. LockManager looks rows up by the exact
 * value, so a combination does not match its single kinds.
 */
namespace Tilewind.Meta.Locks;

/// <summary>The kinds of lockable items, named in configuration rows.</summary>
[Flags]
public enum LockItemType
{
    None = 0,
    Decoration = 1 << 0,
    Building = 1 << 1,
    Wonder = 1 << 2,
    Landmark = 1 << 3,
    VIP = 1 << 4,
    POI = 1 << 5,
    Booster = 1 << 6,
    Expansion = 1 << 7,
    MysteryBox = 1 << 8,
    LevelMarker = 1 << 9,
    Location = 1 << 10,
    Ads = 1 << 11,
    DailyTour = 1 << 12,
    Social = 1 << 13,
    Quests = 1 << 14,
    Other = 1 << 15,
    Collection = 1 << 16,
}
