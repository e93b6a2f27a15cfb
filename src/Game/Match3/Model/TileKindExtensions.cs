/*
 * Maps tile colours to goal flags by shifting GoalType.Green, so both enums must order Green to
 * White alike.
 */
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model;

public static class TileKindExtensions
{
    public static bool IsColored(this TileKinds kind) => kind > TileKinds.None;

    public static GoalType ToGoalType(this TileKinds kind) =>
        kind is >= TileKinds.Green and <= TileKinds.White
            ? (GoalType)((long)GoalType.Green << (kind - TileKinds.Green))
            : GoalType.None;
}
