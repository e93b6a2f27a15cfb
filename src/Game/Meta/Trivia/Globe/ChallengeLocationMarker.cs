using System.Numerics;
using Engine.Motion;
using FBConfig;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.Core.Components;
using Tilewind.Meta.Trivia.Challenges;
using Tilewind.Services.Haptics;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Meta.Trivia.Globe;

/// <summary>A player on the globe: a pin with their avatar, and a card with their name, country and greeting.</summary>
/// <remarks>It is a part of the interface that follows its place on the ball, so it always faces the player.</remarks>
public sealed class ChallengeLocationMarker : QzvComponent
{
    private const string LocationMarkerCountryText = "LOCATION_MARKER_COUNTRY_TEXT";
    private const string MissingGreeting = "MISSING_GREETING";

    [Authored]
    internal PopUpPart _pin = null!;

    [Authored]
    internal PopUpPart _card = null!;

    [Authored]
    internal PopUpPart _greetingSpeechBubble = null!;

    [Authored]
    internal UiButton _markerButton = null!;

    [Authored]
    internal AsyncAvatar _asyncAvatar = null!;

    [Authored]
    internal UiText _playerName = null!;

    [Authored]
    internal LocalizedTextPro _countryText = null!;

    [Authored]
    internal LocalizedTextPro _challengesPlayed = null!;

    [Authored]
    internal LocalizedTextPro _greetingText = null!;

    [Authored]
    internal SceneObject _selectedPin = null!;

    [Authored]
    internal SceneObject _selectionParticlesHolder = null!;

    /// <summary>A card that was asked for shows this long after its marker has come into sight.</summary>
    [Authored]
    internal float _autoSelectionDelay = 0.5f;

    [Authored]
    internal string _selectedSoundId = "GenericButtonTap";

    [Authored]
    internal ImpactPreset _impactPreset = ImpactPreset.MediumImpact;

    private ILocalizationManager _localizationManager = null!;
    private IVibrationsWrapper _vibrations = null!;
    private Tween? _autoSelectionTweener;
    private bool _visible;
    private bool _showCard;

    /// <summary>Raised with the location's uid when the pin is tapped.</summary>
    public event Action<string>? Selected;

    /// <summary>Raised with the location's uid and whether its card shows.</summary>
    public event Action<string, bool>? CardShown;

    public string LocationUid { get; private set; } = "";

    /// <summary>The marker's place in the globe's world.</summary>
    public Vector3 GlobePosition { get; private set; }

    public bool IsSelected
    {
        get => _selectedPin.ActiveSelf;
        set => _selectedPin.SetActive(value);
    }

    public void Init(IContext context)
    {
        _localizationManager = context.Resolve<ILocalizationManager>();
        _vibrations = context.Resolve<IVibrationsWrapper>();
        _markerButton.ReplaceOnClick(() => Selected?.Invoke(LocationUid));
    }

    public void Reset()
    {
        (_visible, _showCard, IsSelected) = (false, false, false);
        _autoSelectionTweener?.Stop();
        _selectionParticlesHolder.SetActive(false);
        _pin.HideAtOnce();
        _card.HideAtOnce();
        _greetingSpeechBubble.HideAtOnce();
    }

    public void Setup(ChallengeInfo challenge, Vector3 globePosition)
    {
        ChallengeLocationConfig location = challenge.ChallengeLocationConfig;
        SceneObject.Name = LocationUid = challenge.LocationUid;
        GlobePosition = globePosition;
        _asyncAvatar.Setup(challenge.Avatar);
        _playerName.Text = RichText.Escape(challenge.PlayerName);

        string? greeting = location.GreetingsLength > 0 ? location.Greetings(RandomSeeds.Next(location.GreetingsLength)) : null;
        _greetingText.SetTextId(greeting ?? MissingGreeting);
        string country = _localizationManager.getLocalizedText(ChallengeLocations.CountryPrefix + challenge.Country);
        _countryText.SetTextId(LocationMarkerCountryText, [country]);
        _challengesPlayed.FormatSetArgs(challenge.ChallengesPlayed);
        _challengesPlayed.SceneObject.SetActive(challenge.ChallengesPlayed >= 1);
    }

    public void Follow(ViewCamera camera) => Transform.Position = new Vector3(ScreenPoints.FromWorld(GlobePosition, camera), 0);

    public void SetVisible(bool visible)
    {
        if (visible == _visible)
            return;

        _visible = visible;
        if (!visible)
        {
            HideCard();
            _pin.Hide();
            return;
        }

        _pin.Show();
        if (_showCard)
            ShowCardSoon();
    }

    /// <summary>A marker that is out of sight keeps the request until it shows.</summary>
    public void SetShowCard(bool showCard)
    {
        _autoSelectionTweener?.Stop();
        _showCard = showCard;
        if (!showCard)
            HideCard();
        else if (_visible)
            ShowCard();
    }

    /// <summary>Restarts the sparkles.</summary>
    public void TriggerSelection()
    {
        _selectionParticlesHolder.SetActive(false);
        _selectionParticlesHolder.SetActive(true);
    }

    /// <summary>Returns the avatar's place on the screen, in pixels.</summary>
    public Vector2 GetUserAvatarPosition() => ScreenPoints.FromWorld(_asyncAvatar.Transform.Position, camera: null);

    private void ShowCardSoon()
    {
        _autoSelectionTweener?.Stop();
        _autoSelectionTweener = Tweens.Delay(_autoSelectionDelay, () => SetShowCard(true), this);
    }

    private void ShowCard()
    {
        AudioProxy.PlaySound(_selectedSoundId);
        _vibrations.PlayHaptic(_impactPreset, allowMultiple: false);
        Transform.MoveToFront();
        CardShown?.Invoke(LocationUid, true);
        _card.Show(onShown: () => _greetingSpeechBubble.Show());
    }

    private void HideCard()
    {
        CardShown?.Invoke(LocationUid, false);
        _card.Hide();
        _greetingSpeechBubble.Hide();
    }
}
