/*
 * Rebuilds the odds rows from a dealt prize list, copying one template row for each distinct
 * prize.
 */
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;

namespace Tilewind.Meta.PrizeWheel.Views;

/// <summary>Lists the chance of each prize on a wheel.</summary>
public sealed class OddsPanel : QzvComponent
{
    [Authored]
    internal GachaOddsItem _gachaOddsItem = null!;

    [Authored]
    internal Transform _oddsContainer = null!;

    [Authored]
    internal PrizesGOFactory _factory = null!;

    public void Setup(ProbWeightedList<Prize> prizeProbabilities)
    {
        // The template row must sit outside this container, or it would be destroyed here before
        // it is copied.
        _oddsContainer.DestroyChildren();
        foreach (ProbabilityData row in ProbabilityData.Of(prizeProbabilities))
            Templates.Copy(_gachaOddsItem, _oddsContainer, active: true).Init(_factory, row);
    }
}
