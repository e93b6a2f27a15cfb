/*
 * Shows the assist's aim, difficulty and log over a level in debug builds. InitializeByContext
 * hides the panel and subscribes to nothing in other builds; otherwise each AssistParamsUpdated
 * message rewrites the two value texts from the current level. RefreshForLevel sets the same texts
 * for a new level before any such message, and AppendToLog fills the log separately.
 */
using System.Globalization;
using Tilewind.App.Constants;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Core.Components;
using Tilewind.Levels;
using Tilewind.Match3.Assist;
using Tilewind.Match3.Assist.Placing;
using Tilewind.Match3.Model.Levels;

namespace Tilewind.Debug.Levels;

/// <summary>Shows the assist's values during a level. It is hidden except in debug builds.</summary>
public sealed class AssistValuesPanelController : QzvComponent, IContextInitializable, IContextReleasable
{
    private const int LogsLimit = 30;
    private const int MaxDisplayModes = 4;

    [Authored]
    internal UiText _assistEfficiencyText = null!;

    [Authored]
    internal UiText _assitGoals = null!;

    [Authored]
    internal UiText _assitLogText = null!;

    [Authored]
    internal UiImage _loggerBackgroundImage = null!;

    private readonly Queue<string> _assistLogQueue = new();
    /// <summary>
    /// Null while nothing is subscribed, which lets StopListening run at any time, even twice or
    /// after an early return from InitializeByContext.
    /// </summary>
    private IEventDispatcher? _eventDispatcher;
    private GameController _gameController = null!;
    private int _displayMode;

    private static string Aim => AssistParams.AimAtWinningLevel ? "WIN" : "LOSE";

    public void InitializeByContext(IContext context)
    {
        if (!AppDefinesConverter.QzvDebugBuild)
        {
            SceneObject.SetActive(false);
            return;
        }

        _assistLogQueue.Clear();
        _gameController = context.Resolve<GameController>();
        // Leaves the previous dispatcher before the field is overwritten; afterwards the old
        // subscription could no longer be reached.
        ReleaseByContext(context);
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _eventDispatcher.AddListener<AssistParamsUpdated>(OnAssistParamsUpdated);
    }

    public void ResetDefaults() => _displayMode = 0;

    public void ReleaseByContext(IContext context) => StopListening();

    /// <summary>Cycles through the four display modes, the first of which shows nothing.</summary>
    public void LoggerToggleButtonHandler()
    {
        // Each mode adds to the one before: 1 shows the efficiency text, 2 also the log, 3 also
        // its background. From 3, (3 + 1) % 4 gives 0 and hides them again.
        _displayMode = (_displayMode + 1) % MaxDisplayModes;
        _assistEfficiencyText.Enabled = _displayMode >= 1;
        _assitLogText.Enabled = _displayMode >= 2;
        _loggerBackgroundImage.Enabled = _displayMode >= 3;
    }

    /// <summary>Keeps the latest entries.</summary>
    public void AppendToLog(string entry)
    {
        _assistLogQueue.Enqueue(entry);
        // One entry comes in per call, so removing one is enough: 31 entries become 30.
        if (_assistLogQueue.Count > LogsLimit)
            _assistLogQueue.Dequeue();

        // Entries "a" and "b" are shown as "a; b; ".
        _assitLogText.Text = string.Concat(_assistLogQueue.Select(static kept => kept + "; "));
    }

    public void RefreshForLevel(ILevel level, int targetWinRate)
    {
        _assistLogQueue.Clear();
        _assitLogText.Text = "";
        _assistEfficiencyText.Text = $"AIM= {targetWinRate}%, {Aim}";
        _assitGoals.Text = "ASVER=" + level.AssistSystemUid;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        StopListening();
    }

    private void StopListening()
    {
        _eventDispatcher?.RemoveListener<AssistParamsUpdated>(OnAssistParamsUpdated);
        _eventDispatcher = null;
    }

    private void OnAssistParamsUpdated(AssistParamsUpdated message)
    {
        if (message.AssistParams is not { } assistParams)
        {
            EngineLog.Error("Assist Params are null");
            return;
        }

        // Expects a level to be loaded by the time the message arrives.
        ILevel level = _gameController.Level!;
        // Stages count from 0, and any stage past 1 uses the third win rate.
        int targetWinRate = level.Stage switch
        {
            0 => level.TargetWinRate,
            1 => level.TargetWinRateT2,
            _ => level.TargetWinRateT3,
        };
        bool isHeldBack = AssistSystem.IsInGridHelpCoolDown(assistParams);
        // The invariant culture keeps a point as the decimal sign in any locale, so a difference
        // of 0.5 reads "0.50".
        _assistEfficiencyText.Text = string.Create(
            CultureInfo.InvariantCulture,
            $"AIM= {targetWinRate}%, {Aim}, CD={isHeldBack} DIFF={assistParams.WinLossValueDiff():F2}");
        _assitGoals.Text = "ASVER=" + level.AssistSystemUid;
    }
}
