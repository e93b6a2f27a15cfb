using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Settings;

namespace Tilewind.Match3.Assist;

/// <summary>Colours for a few undefined tiles that let matches form by themselves.</summary>
public sealed partial class PossiblePut
{
    private readonly List<(Coords Coords, TileKinds Kind)> _tileChanges = [];
    private readonly List<AutoMatch> _consequenceAutoMatches = [];
    private readonly HashSet<GoalType> _consequences = [];

    /// <summary>The cells to colour, the one for which the put was found first.</summary>
    public IReadOnlyList<(Coords Coords, TileKinds Kind)> TileChanges => _tileChanges;

    public int AssistMarkersCount
    {
        get
        {
            int count = 0;
            foreach (AutoMatch autoMatch in _consequenceAutoMatches)
                count += autoMatch.AssistMarkersCount;

            return count;
        }
    }

    /// <summary>The lengths of all matches together.</summary>
    public int TotalLength
    {
        get
        {
            int length = 0;
            foreach (AutoMatch autoMatch in _consequenceAutoMatches)
            {
                foreach (Match match in autoMatch.Matches)
                    length += match.Length;
            }

            return length;
        }
    }

    public bool HasBoosters => _consequenceAutoMatches.Exists(
        static autoMatch => Array.Exists(autoMatch.Matches, static match => match.Length > M3Constants.MinMatchLength));

    public void AddTileChange(Coords coords, TileKinds kind) => _tileChanges.Add((coords, kind));

    public void AddAutoMatch(AutoMatch autoMatch) => _consequenceAutoMatches.Add(autoMatch);

    public void AddConsequence(GoalType goal) => _consequences.Add(goal);

    /// <summary>The worth of the put: its length, or what the goals it serves are worth.</summary>
    public float Score(Dictionary<GoalType, float>? goalWeights)
    {
        if (goalWeights is null)
            return TotalLength;

        float score = HasBoosters ? TotalLength : 0;
        foreach ((GoalType goal, float weight) in goalWeights)
        {
            if (weight > score && IsServing(goal))
                score = weight;
        }

        return score;
    }

    /// <summary>Whether both want to colour the same cell.</summary>
    public bool Overlaps(PossiblePut other)
    {
        foreach ((Coords coords, TileKinds _) in _tileChanges)
        {
            foreach ((Coords otherCoords, TileKinds _) in other._tileChanges)
            {
                if (coords == otherCoords)
                    return true;
            }
        }

        return false;
    }

    /// <summary>Whether boosters of both would arise in the same column or next to each other's.</summary>
    public bool IsUnitDistanceFrom(Grid grid, PossiblePut other, bool excludeSimpleMatches)
    {
        foreach (AutoMatch autoMatch in _consequenceAutoMatches)
        {
            foreach (Match match in autoMatch.Matches)
            {
                if ((!excludeSimpleMatches || match.Length != M3Constants.MinMatchLength)
                    && other.IsUnitDistanceFrom(grid, match.GetSpawnCoord(grid), excludeSimpleMatches: true))
                    return true;
            }
        }

        return false;
    }

    public bool IsUnitDistanceFrom(Grid grid, Coords coords, bool excludeSimpleMatches)
    {
        foreach (AutoMatch autoMatch in _consequenceAutoMatches)
        {
            foreach (Match match in autoMatch.Matches)
            {
                if ((!excludeSimpleMatches || match.Length != M3Constants.MinMatchLength)
                    && Math.Abs(match.GetSpawnCoord(grid).X - coords.X) <= 1)
                    return true;
            }
        }

        return false;
    }

    /// <summary>Marks the tiles of the matches as made by the assist.</summary>
    public void ApplyToGrid(Grid grid)
    {
        foreach (AutoMatch autoMatch in _consequenceAutoMatches)
        {
            foreach (Match match in autoMatch.Matches)
            {
                foreach (Coords coords in match)
                    grid.GetCell(coords)?.Tile?.Add(TileState.AutomatchProduct);
            }
        }
    }

    public void Clear()
    {
        _tileChanges.Clear();
        _consequences.Clear();
        _consequenceAutoMatches.Clear();
    }

    private bool IsServing(GoalType goal)
    {
        foreach (GoalType consequence in _consequences)
        {
            if ((goal & ~consequence) == 0)
                return true;
        }

        return false;
    }
}
