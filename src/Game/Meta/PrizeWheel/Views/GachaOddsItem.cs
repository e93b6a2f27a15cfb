/*
 * Fills one row of the odds panel by adding the prize's view to the container and writing the
 * percentage, such as 13%.
 */
using System.Globalization;
using Tilewind.Core.Components;

namespace Tilewind.Meta.PrizeWheel.Views;

/// <summary>A prize and its chance.</summary>
public sealed class GachaOddsItem : QzvComponent
{
    [Authored]
    internal Transform _itemContainer = null!;

    [Authored]
    internal UiText _probability = null!;

    public void Init(PrizesGOFactory factory, ProbabilityData row)
    {
        // Adds a view without clearing the container, so a row is to be filled once.
        factory.Create(row.Prize, showNumber: true, _itemContainer);
        _probability.Text = string.Create(CultureInfo.InvariantCulture, $"{row.Percent}%");
    }
}
