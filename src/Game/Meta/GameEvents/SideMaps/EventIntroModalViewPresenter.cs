/*
 * Fills the intro modal from an event and passes on the press of its play button. The resource
 * manager and the button handler are set when the context arrives, which has to be before Refresh
 * asks for pictures. Refresh chooses between clock and plate, and OnHide undoes what it attached
 * to the texts.
 */
using Engine.Content;
using Tilewind.App.Contexts;
using Tilewind.Formats.Tables.Values;
using Tilewind.Meta.GameEvents.CompetitionScreens;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.GameEvents.SideMaps;

/// <summary>An event's picture, what it is about, and the time that is left.</summary>
public sealed class EventIntroModalViewPresenter : ModalsViewPresenter, IEventIntroModalViewPresenter
{
    [Authored]
    internal UiButton _playStartButton = null!;

    [Authored]
    internal Transform _startButtonFloatingTextAnchor = null!;

    [Authored]
    internal LocalizedTextPro _headerText = null!;

    /// <summary>Takes the clock's place for the rounds after the last level, which never stop.</summary>
    [Authored]
    internal SceneObject _headerDescriptionText = null!;

    [Authored]
    internal ClockCountdownText _clockText = null!;

    [Authored]
    internal SceneObject _clockHolder = null!;

    [Authored]
    internal UiText _infoText = null!;

    [Authored]
    internal UiImage _image = null!;

    private IGameEventResourceManager _gameEventResourceManager = null!;

    public event Action<Transform>? PlayButtonPressedEvent;

    public void Refresh(GameEventBase gameEvent)
    {
        _headerText.SetRawText(gameEvent.NameText);
        // The text key is built from the uid: an event "abc" needs a text "abc_INTRO_DESCRIPTION".
        _infoText.Text = Localization.getLocalizedText($"{gameEvent.Uid}_INTRO_DESCRIPTION");
        _gameEventResourceManager.ShowSprite(gameEvent.Uid, GameEventResKeys.IntroImage, "IntroImage", _image);

        bool isEndless = gameEvent.GameplayType == GameEventGameplayType.EndOfContent;
        _headerDescriptionText.SetActive(isEndless);
        _clockHolder.SetActive(!isEndless);
        // An endless event stops here, so it gets neither a countdown nor pictures within its
        // text.
        if (isEndless)
            return;

        // Hands over the method and not its result, so the countdown can ask for the time left
        // again.
        _clockText.Init(Localization, gameEvent.GetTimeLeft);
        if (_gameEventResourceManager.GetGenericAsset<Atlas>(gameEvent.Uid, GameEventResKeys.SpriteAsset) is { } textIcons)
            _infoText.Pictures = textIcons.FindSprite;
    }

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        _gameEventResourceManager = context.Resolve<IGameEventResourceManager>();
        // The event is read at each press, so a controller that subscribes later is still reached,
        // and a press without one does nothing.
        _playStartButton.ReplaceOnClick(() => PlayButtonPressedEvent?.Invoke(_startButtonFloatingTextAnchor));
    }

    protected override void OnHide()
    {
        _clockText.Uninit();
        // Drops the lookup into this event's atlas, so that the next event's text does not draw
        // from it.
        _infoText.Pictures = null;
        base.OnHide();
    }
}
