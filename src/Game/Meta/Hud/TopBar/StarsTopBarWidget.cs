using System.Globalization;
using Engine.Clips;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Meta.Episodes;
using Tilewind.Meta.Flow;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Messages;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Hud.TopBar;

/// <summary>The star counter. In edit mode it stands alone over the construction view, with the scene's progress bar.</summary>
public sealed class StarsTopBarWidget : TopBarWidget
{
    private const string UpgradeTrigger = "upgrade";

    [Authored]
    internal UiText[] _scoresText = [];

    [Authored]
    internal UiButton _openRanksButton = null!;

    /// <summary>Receives the bottom bar's progress bar in edit mode.</summary>
    [Authored]
    internal Transform _progressBarHolder = null!;

    [Authored]
    internal UiRect _starPositionInEditMode = null!;

    [Authored]
    internal Animator _starAnimator = null!;

    /// <summary>The end of the path on which won stars fly in.</summary>
    [Authored]
    internal Transform _starEndPoint = null!;

    /// <summary>The name of the scene, shown in edit mode on <see cref="_bgImage"/>.</summary>
    [Authored]
    internal LocalizedTextPro _cityTileText = null!;

    [Authored]
    internal UiImage _bgImage = null!;

    private IPlayerManager _playerManager = null!;
    private IEpisodicScenesManager _episodicScenesManager = null!;
    private IModalsBuilder _modalsBuilder = null!;
    private IEventDispatcher? _eventDispatcher;
    private IUIWalletManager _uiWalletManager = null!;
    private ILocationManager _locationManager = null!;
    private ILocalizationManager _localization = null!;
    private GenericModalFactory _genericModals = null!;
    private bool _isEditMode;
    private float _defaultPosition;

    /// <summary>The count on screen, which runs behind the stored one while stars fly.</summary>
    private int _fakeStarCount;

    /// <summary>A star is on its way to the counter.</summary>
    private bool _fakeNumber;

    /// <summary>Where flying stars start and land.</summary>
    [Authored]
    public Transform StarTarget { get; internal set; } = null!;

    private UiRect Rect => (UiRect)Transform;

    public override void Init(IContext context)
    {
        base.Init(context);
        Unsubscribe();
        _playerManager = context.Resolve<IPlayerManager>();
        _episodicScenesManager = context.Resolve<IEpisodicScenesManager>();
        _modalsBuilder = context.Resolve<IModalsBuilder>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _uiWalletManager = context.Resolve<IUIWalletManager>();
        _locationManager = context.Resolve<ILocationManager>();
        _genericModals = context.Resolve<GenericModalFactory>();
        _localization = context.Resolve<ILocalizationManager>();
        RefreshScores(fake: false);
        _openRanksButton.ReplaceOnClick(OnTapped);
        _eventDispatcher.AddListener<StarFlyEvent>(OnStarFlown);
        _uiWalletManager.CurrenciesScheduledToVisualizeEvent += OnCurrenciesScheduled;
    }

    /// <param name="fake">Shows one star less than now, in place of the stored count.</param>
    public void RefreshScores(bool fake)
    {
        _fakeStarCount = Math.Max(0, fake ? _fakeStarCount - 1 : _playerManager.StarCount);
        _fakeNumber = false;
        foreach (UiText label in _scoresText)
            label.Text = _fakeStarCount.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>Enters edit mode and borrows the progress bar, which the bottom bar takes back when it shows.</summary>
    public void ShowWithProgressBar(Transform progressBar)
    {
        _isEditMode = true;
        progressBar.SetParent(_progressBarHolder, keepWorldPlace: false);
        _cityTileText.SetTextId(_episodicScenesManager.SceneNameOf(_playerManager.Player!.CurrentEpisodeScene));
        Show();
        ApplyMode();
    }

    public void ResetStarFromEditMode()
    {
        if (_isEditMode && IsShown)
            Hide();

        _isEditMode = false;
        ApplyMode();
    }

    public void PlayStarAnimationOnTaskComplete() => _starAnimator.SetTrigger(UpgradeTrigger);

    public override void ShowBalance() => RefreshScores(fake: false);

    public override void HideBalance()
    {
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _defaultPosition = Rect.AnchoredPosition.X;
    }

    protected override void OnShow()
    {
        ApplyMode();
        RefreshScores(_fakeNumber);
    }

    protected override void OnHide() => RefreshScores(fake: false);

    /// <summary>The star counter is never lifted above the modals.</summary>
    protected override void OnTemporaryShow()
    {
    }

    protected override void OnDestroyed() => Unsubscribe();

    private void ApplyMode()
    {
        _openRanksButton.Interactable = !_isEditMode;
        float x = _isEditMode ? _starPositionInEditMode.AnchoredPosition.X : _defaultPosition;
        Rect.AnchoredPosition = Rect.AnchoredPosition with { X = x };
        _cityTileText.SceneObject.SetActive(_isEditMode);
        _bgImage.Enabled = _isEditMode;
        if (!_isEditMode)
            _starEndPoint.Position = StarTarget.Position;
    }

    private void Unsubscribe()
    {
        if (_eventDispatcher is null)
            return;

        _eventDispatcher.RemoveListener<StarFlyEvent>(OnStarFlown);
        _uiWalletManager.CurrenciesScheduledToVisualizeEvent -= OnCurrenciesScheduled;
    }

    private void OnStarFlown(StarFlyEvent message) => RefreshScores(fake: true);

    private void OnCurrenciesScheduled(IReadOnlyCollection<(string CurrencyUid, int Amount)> currencies) =>
        _fakeNumber |= currencies.Any(static currency => WalletResources.IsStarCurrency(currency.CurrencyUid));

    private void OnTapped() =>
        TriggerClickAction(new InterruptionData { Action = OpenEarnStarsModal, ModalsFilter = [ModalsType.SettingsModal] });

    private void OpenEarnStarsModal()
    {
        HudTaps.Log("stars");
        if (_locationManager.MainProgressionLocation.IsCompleted)
        {
            _genericModals.ShowAllLevelsWon(_localization);
            return;
        }

        var modal = _modalsBuilder.CreateModalView<NotEnoughStarsController>(ModalsType.NotEnoughStarsModal)!;
        modal.Setup(earnState: true, onClose: null);
        modal.ShowModal(ShowMode.Delayed);
    }
}
