using System.Numerics;

namespace Tilewind.Levels.Stakes;

/// <summary>Builds rows of things at stake.</summary>
internal static class StakeRowLook
{
    /// <param name="width">The room for the cards.</param>
    /// <param name="cardSize">The size of a card while there is room for all.</param>
    /// <param name="fill">Adds the picture and the texts to a card.</param>
    public static StakeRow StakeRow(
        this UiBuilder ui, SceneObject parent, float width, Vector2 cardSize, Action<SceneObject, StakeCard> fill)
    {
        SceneObject row = ui.Object(parent, "Stakes", new(width, cardSize.Y));
        row.Add<UiRow>(static line => (line.Alignment, line.SetsHeights) = (Alignment.MiddleCenter, false));
        SceneObject card = ui.Object(row, "Card", cardSize);
        card.Add<UiLayoutItem>(item => item.MinWidth = item.PreferredWidth = cardSize.X);
        fill(card, card.Add<StakeCard>());
        card.SetActive(false);
        return row.Add<StakeRow>(stakes =>
            (stakes._cardTemplate, stakes._cardWidth, stakes._width) = (card, cardSize.X, width));
    }
}
