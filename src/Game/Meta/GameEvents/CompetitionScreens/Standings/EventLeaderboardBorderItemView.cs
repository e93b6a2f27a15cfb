using Tilewind.Ui.Lists;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Standings;

/// <summary>A row that marks the edge of a zone of an event leaderboard.</summary>
public abstract class EventLeaderboardBorderItemView : LoopScrollListItem
{
    protected const string EndedLoc = "EVENT_ENDED_PROMOTION_LOC";

    [Authored]
    private LocalizedTextPro _text = null!;

    /// <param name="numberOfPlayers">The size of the zone.</param>
    /// <param name="commonData">The leaderboard.</param>
    public void Setup(int numberOfPlayers, EventLeaderboardCommonViewData commonData)
    {
        string? textId = GetTextId(commonData);
        _text.SceneObject.SetActive(textId is not null);
        if (commonData.SpriteAsset is { } icons)
            _text.SetTextAsset(icons);

        if (textId is not null)
            _text.SetTextId(textId, [numberOfPlayers]);
    }

    internal void Build(UiBuilder ui, SceneObject card, string picture, Tint color)
    {
        card.Get<UiImage>()!.Enabled = false;
        _text = ui.Label(card, "Text", "", TextStyle.Heading with { Size = 34, Color = color }, new(660, 56)).Localized();
        ui.Icon(card, "Left", picture, 56, new(-372, 0));
        ui.Icon(card, "Right", picture, 56, new(372, 0));
    }

    /// <summary>Returns null to show no text.</summary>
    protected abstract string? GetTextId(EventLeaderboardCommonViewData commonData);
}
