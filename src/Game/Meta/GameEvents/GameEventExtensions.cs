using Tilewind.Formats.Tables.Values;

namespace Tilewind.Meta.GameEvents;

public static class GameEventExtensions
{
    /// <summary>Whether events of this type are played on a map of their own.</summary>
    public static bool IsSideMap(this GameEventGameplayType type) =>
        type is GameEventGameplayType.SideMap or GameEventGameplayType.EndOfContent;
}
