/*
 * Fills the intro's prefab from a royale. The intro model calls Setup again at every refresh, so
 * it sets both parts anew each time.
 */
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;
using Tilewind.Meta.Races;
using Tilewind.Meta.Royale.Looks;

namespace Tilewind.Meta.Royale.Pages;

/// <summary>Shows the prize pool, and a picture that is sad after a loss and when the time is up.</summary>
public sealed class RoyaleEventIntroContent : QzvComponent
{
    public const string EventHappyPictureStringFormat = "happy_event_picture";
    public const string EventSadPictureStringFormat = "sad_event_picture";

    [Authored]
    internal UiText _prizePoolSizeText = null!;

    [Authored]
    internal EventPictureRenderer _eventPictureRenderer = null!;

    public void Setup(RoyaleEvent royale)
    {
        // A closed event is sad whatever its last result. A cool-down is sad only after Lost;
        // after Won or Unknown, and in a round that can be joined, the picture is happy.
        bool isSad = royale is { IsInCooldown: true, LastRoundResult: LastRoundResult.Lost } or { IsClosed: true };
        _prizePoolSizeText.Text = royale.PrizePoolSize.ToCurrency();
        _eventPictureRenderer.RefreshFromConfig<RoyaleEventVisualConfig>(
            royale.EventResourceId,
            isSad ? EventSadPictureStringFormat : EventHappyPictureStringFormat,
            RoyaleEventVisualConfig.AssetName);
    }
}
