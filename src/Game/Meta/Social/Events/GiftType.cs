/*
 * Tells gifts apart; event data holds these names, not numbers.
 */
namespace Tilewind.Meta.Social.Events;

public enum GiftType
{
    Life = 0,
    FreeSpin = 1,
    Gift = 2,
}
