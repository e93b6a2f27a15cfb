using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Core.Components;
using Tilewind.Levels.Play;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Effects;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets;

namespace Tilewind.Levels.Screens;

/// <summary>Lets the player skip the animations after a win.</summary>
/// <remarks>A tap anywhere only shows the hint. The hint itself skips, so that a hasty move never does.</remarks>
public sealed class LevelSkipper : QzvComponent, ILevelSkipper, IContextInitializable, IContextReleasable
{
    private const float KeepShownDuration = 4;
    private const float FadeSeconds = 0.33f;
    private const float NotCounting = -1;

    /// <summary>A full-screen button that shows the hint.</summary>
    [Authored]
    internal UiButton _showSkipButton = null!;

    /// <summary>The hint's own button.</summary>
    [Authored]
    internal UiButton _skipButton = null!;

    [Authored]
    internal SceneObject _skipTitle = null!;

    private IForceWinLosable _levelController = null!;
    private IEventDispatcher? _eventDispatcher;
    private GameController _gameController = null!;
    private FxRenderer _fxRenderer = null!;
    private IGridController _gridController = null!;
    private float _showTimer = NotCounting;
    private bool _skipBlocked;

    public void InitializeByContext(IContext context)
    {
        _showTimer = NotCounting;
        _fxRenderer = context.Resolve<FxRenderer>();
        _gridController = context.Resolve<IGridController>();
        _gameController = context.Resolve<GameController>();
        _showSkipButton.ReplaceOnClick(OnShownButton);
        _skipButton.ReplaceOnClick(OnSkipButton);
        _skipTitle.SetActive(false);
        _eventDispatcher?.RemoveListener<LevelResultPredicted>(OnResultPredicted);
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _eventDispatcher.AddListener<LevelResultPredicted>(OnResultPredicted);
    }

    public void ReleaseByContext(IContext context) =>
        _eventDispatcher?.RemoveListener<LevelResultPredicted>(OnResultPredicted);

    public void ResetDefaults() => _skipBlocked = false;

    public void Init(IForceWinLosable levelController)
    {
        _levelController = levelController;
        ForbidToSkip();
        Enabled = false;
    }

    /// <summary>Blocks skipping and shows the reason in the title.</summary>
    public void BlockSkippingWithLocalizedText(string textId)
    {
        if (_skipBlocked)
            return;

        _skipTitle.SetActive(false);
        _skipTitle.GetInChildren<LocalizedTextPro>(includeInactive: true)?.SetTextId(textId);
        _skipBlocked = true;
    }

    public void UnblockSkipping()
    {
        if (!_skipBlocked)
            return;

        _skipTitle.SetActive(false);
        _skipBlocked = false;
    }

    public void ShowSkipText()
    {
        _skipTitle.SetActive(true);
        if (_skipTitle.GetInChildren<UiText>() is not { } text)
            return;

        text.Alpha = 0;
        text.FadeTo(1, FadeSeconds);
    }

    public void ForbidToSkip()
    {
        SetCatchesTaps(false);
        HideTitle();
    }

    protected override void OnFrame()
    {
        if (_showTimer <= 0)
            return;

        _showTimer -= FrameTime.Delta;
        if (_showTimer <= 0)
            HideTitle();
    }

    private void OnResultPredicted(LevelResultPredicted message)
    {
        if (message.Arg0 == LevelOutcome.Win)
            SetCatchesTaps(true);
    }

    private void OnShownButton()
    {
        if (!_gameController.GameEnded || !_gameController.HasWon)
            return;

        _skipTitle.SetActive(true);
        _showTimer = KeepShownDuration;
        Enabled = true;
    }

    private void OnSkipButton()
    {
        if (_skipBlocked)
            return;

        ForbidToSkip();
        _gridController.OnSkip();
        _fxRenderer.Complete();
        _levelController.ForceWin();
    }

    private void SetCatchesTaps(bool isCatching) =>
        _showSkipButton.SceneObject.Get<UiGraphic>()!.CatchesPointer = isCatching;

    private void HideTitle()
    {
        _skipTitle.SetActive(false);
        _showTimer = NotCounting;
    }
}
