/*
 * Builds the log text of an action from its type, wait condition, own fields and coords. ToString
 * needs no board and gives only the condition's type, while ToDetailedString also asks the
 * condition for its text, which takes the grid and proxy. Both end with DescribeMembersAndCoords,
 * to which derived classes add their fields by overriding GetMembersString.
 */
using Tilewind.Match3.Model;
using Tilewind.Match3.Render;

namespace Tilewind.Match3.Simulation.Actions;

public abstract partial class Match3ActionBase
{
    public override string ToString()
    {
        string wait = WaitCondition is null ? "" : $" W({WaitCondition.GetType().Name}) ";
        return $"[id={Priority}] {GetType().Name}{wait}{DescribeMembersAndCoords()}";
    }

    /// <summary>The same with what the action waits for.</summary>
    public string ToDetailedString(Grid grid, PlaySimulationActionProxy proxy)
    {
        string wait = WaitCondition is null
            ? ""
            : $" W({WaitCondition.GetType().Name}->{WaitCondition.GetTextData(grid, proxy)}) ";
        return $"{GetType().Name}{wait}{DescribeMembersAndCoords()}";
    }

    /// <summary>The action's own fields for the log.</summary>
    protected virtual string? GetMembersString() => null;

    /// <summary>
    /// A null or empty set gives an empty string, so the log shows no empty brackets.
    /// </summary>
    private static string DescribeCoords(string name, CoordsSet? coords) =>
        coords is { Count: > 0 } ? $" [ {name} = {string.Concat(coords.Select(cell => $"{cell} "))} ]" : "";

    private string DescribeMembersAndCoords()
    {
        string? members = GetMembersString();
        return (string.IsNullOrEmpty(members) ? "" : $" [{members}]")
            + DescribeCoords("affectedCoords", AffectedCoords)
            + DescribeCoords("releasedCoords", _releasedCoords);
    }
}
