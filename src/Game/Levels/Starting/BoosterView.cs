using System.Globalization;
using Tilewind.App.Contexts;
using Tilewind.Content;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Ui;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Switchers;

namespace Tilewind.Levels.Starting;

/// <summary>A booster that the player may take into the level.</summary>
public sealed class BoosterView : ContextedUiBehaviour
{
    [Authored]
    internal UiImage _boosterImage = null!;

    [Authored]
    internal UiText _boosterNumber = null!;

    [Authored]
    internal UiButton _actionButton = null!;

    /// <summary>Makes the picture grey.</summary>
    [Authored]
    internal MaterialSwapper _materialSwapper = new();

    [Authored]
    internal ClockCountdownText _clockCountdownText = null!;

    [Authored]
    internal SceneObject _equippedBG = null!;

    [Authored]
    internal SceneObject _infiniteLabel = null!;

    /// <summary>The label that suggests buying the booster.</summary>
    [Authored]
    internal SceneObject _purchaseLabel = null!;

    /// <summary>The label that suggests equipping the booster.</summary>
    [Authored]
    internal SceneObject _useLabel = null!;

    // Only one of these lies on the corner.
    [Authored]
    internal SceneObject _equippedMarker = null!;

    [Authored]
    internal SceneObject _lockMarker = null!;

    [Authored]
    internal SceneObject _buyMarker = null!;

    [Authored]
    internal SceneObject _numberMarker = null!;

    private CurrencyIconsLoader _currencyIconsLoader = null!;
    private IBoosterManager _boosterManager = null!;
    private IPlayerManager _playerManager = null!;
    private ILocalizationManager _localizationManager = null!;
    private Action<string>? _clickCallback;
    private string _boosterUid = "";
    private State _state;
    private bool _isEquipped;

    /// <summary>What the player can do with the booster.</summary>
    public enum State
    {
        Locked = 0,
        Empty = 1,

        /// <summary>Unlimited for a period, and therefore always equipped.</summary>
        Infinite = 2,
        NonEmpty = 3,
    }

    [field: Authored]
    public Transform? SpeechBubbleAnchor { get; set; }

    /// <summary>Whether a tap takes the booster along.</summary>
    public bool CanBeEquipped => _state == State.NonEmpty && !_isEquipped;

    /// <summary>The name of the level that unlocks the booster.</summary>
    public string BoosterLockLevel { get; set; } = "";

    public void Setup(string boosterUid, Action<string> clickCallback)
    {
        LazyInit();
        SetHighlighted(false);
        _boosterUid = boosterUid;
        _clickCallback = clickCallback;

        // The load may wait behind that of the level, and the icon that came with the program is at hand.
        _boosterImage.Sprite = BuiltInContent.Find<Sprite>($"icon_{boosterUid}");
        ShowIconAsync(boosterUid).Forget();
    }

    /// <summary>Shows or hides the suggestion to buy or equip the booster.</summary>
    public void SetHighlighted(bool isHighlighted)
    {
        _purchaseLabel.SetActive(isHighlighted && _state == State.Empty);
        _useLabel.SetActive(isHighlighted && _state != State.Empty);
    }

    public void SetState(State state, bool isEquipped)
    {
        _state = state;
        _isEquipped = isEquipped;
        _actionButton.Interactable = state != State.Infinite;
        _materialSwapper.SetValue(state == State.Locked && !isEquipped);
        _lockMarker.SetActive(state == State.Locked && !isEquipped);
        _buyMarker.SetActive(state == State.Empty && !isEquipped);
        _numberMarker.SetActive(state == State.NonEmpty && !isEquipped);
        _infiniteLabel.SetActive(state == State.Infinite);
        if (state == State.Infinite)
            _clockCountdownText.Init(_localizationManager, uid => _boosterManager.GetTimeLeft(uid!), _boosterUid);

        _equippedBG.SetActive(isEquipped);
        _equippedMarker.SetActive(isEquipped && state != State.Infinite);
        if (isEquipped)
            SetHighlighted(false);

        int owned = _playerManager.PlayerInventory!.GetBoosterAmount(_boosterUid);
        _boosterNumber.Text = owned.ToString(CultureInfo.InvariantCulture);
    }

    protected override void InitWithContextInternal(IContext context)
    {
        _currencyIconsLoader = context.Resolve<CurrencyIconsLoader>();
        _boosterManager = context.Resolve<IBoosterManager>();
        _playerManager = context.Resolve<IPlayerManager>();
        _localizationManager = context.Resolve<ILocalizationManager>();
        _materialSwapper.StoreOriginalValues();
        _actionButton.ReplaceOnClick(() => _clickCallback?.Invoke(_boosterUid));
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (_boosterImage.OrNull() is { } image)
            image.Sprite = null;
    }

    private async Task ShowIconAsync(string boosterUid)
    {
        Sprite? icon = await _currencyIconsLoader.LoadAndGetCurrencySpriteAsync(boosterUid, logError: true);
        if (_boosterImage.IsAlive() && boosterUid == _boosterUid)
            _boosterImage.Sprite = icon;
    }
}
