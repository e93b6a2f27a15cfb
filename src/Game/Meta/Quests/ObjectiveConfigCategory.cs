/*
 * Names kinds of objective; PlayerObjectivesManager compares the name Blueprint with a row's
 * category text, so renaming it breaks the match.
 */
namespace Tilewind.Meta.Quests;

public enum ObjectiveConfigCategory
{
    Building = 0,
    Upgrade = 1,
    Expansion = 2,
    Blueprint = 3,
    Level = 4,
    Vip = 5,
    Special = 6,
}
