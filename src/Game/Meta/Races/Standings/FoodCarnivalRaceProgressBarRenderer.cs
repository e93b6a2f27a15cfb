namespace Tilewind.Meta.Races.Standings;

/// <summary>A bar on which the dish of the stage rides.</summary>
public sealed class FoodCarnivalRaceProgressBarRenderer : RaceProgressBarRenderer
{
    [Authored]
    internal UiImage _foodItem = null!;

    public override UiImage Image => _foodItem;

    protected override int VictoryRunPlaces => 1;
}
