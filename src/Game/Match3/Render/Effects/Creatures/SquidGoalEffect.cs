namespace Tilewind.Match3.Render.Effects.Creatures;

/// <summary>A squid swims off to the goals in its colour.</summary>
public sealed class SquidGoalEffect : AppearEffect
{
    /// <summary>Returns the skin for a number, or that of the nearest number that has one.</summary>
    protected override string PickSkin(int skin)
    {
        string wanted = base.PickSkin(skin);
        if (wanted.Length > 0)
            return wanted;

        int nearest = Enumerable.Range(0, _skinsNames.Length)
            .Where(i => _skinsNames[i].Length > 0)
            .OrderBy(i => Math.Abs(i - skin))
            .ThenByDescending(static i => i)
            .FirstOrDefault(-1);
        return nearest < 0 ? "" : _skinsNames[nearest];
    }
}
