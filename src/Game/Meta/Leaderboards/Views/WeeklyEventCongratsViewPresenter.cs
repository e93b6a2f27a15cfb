/*
 * Fills the weekly tournament's result modal for one showing. Setup picks the rewarded or the
 * unrewarded half, then the place or its substitute text, and makes both the button and the
 * background close the modal.
 */
using Tilewind.App.Languages;
using Tilewind.Core.Extensions;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Leaderboards.Views;

public sealed class WeeklyEventCongratsViewPresenter : ModalsViewPresenter, IWeeklyEventCongratsViewPresenter
{
    [Authored]
    internal SceneObject _rewarded = null!;

    [Authored]
    internal SceneObject _nonRewarded = null!;

    [Authored]
    internal LocalizedTextPro _placeText = null!;

    [Authored]
    internal SceneObject _missingPlaceTextHolder = null!;

    [Authored]
    internal UiButton _actionButton = null!;

    [Authored]
    internal UiButton _bgButton = null!;

    public void Setup(bool rewarded, int place, string bestWonFilter)
    {
        _rewarded.SetActive(rewarded);
        _nonRewarded.SetActive(!rewarded);
        // The handlers are replaced rather than added, so calling Setup again does not stack up
        // closings.
        _actionButton.ReplaceOnClick(OnCloseButton);
        _bgButton.ReplaceOnClick(OnCloseButton);
        // Places count from 1; anything lower means the player has none. The two conditions are
        // exact opposites, so one of the labels shows: place 1 gives the place text, place 0 the
        // substitute.
        _missingPlaceTextHolder.SetActive(place < 1);
        _placeText.SceneObject.SetActive(place >= 1);

        // The other languages have the ordinal's mark in their text. An unknown device language shows English.
        bool isEnglish = Localization.getCurrentLanguage() is SystemLanguage.English or SystemLanguage.Unknown;
        _placeText.SetTextId("WEEKLY_EVENT_PLACE_GLOBAL", [isEnglish ? place.ToOrdinal() : place]);
    }
}
