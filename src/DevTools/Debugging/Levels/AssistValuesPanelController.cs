using System.Globalization;
using System.Numerics;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Core.Components;
using Tilewind.DevTools.Debugging.Kit;
using Tilewind.Levels;
using Tilewind.Match3.Assist;
using Tilewind.Match3.Assist.Placing;
using Tilewind.Match3.Model.Levels;
using Tilewind.Ui.Look;

namespace Tilewind.DevTools.Debugging.Levels;

/// <summary>Shows the assist's values during a level. It shows nothing until the level's debug menu asks.</summary>
internal sealed class AssistValuesPanelController : QzvComponent, IContextInitializable, IContextReleasable
{
    private const int LogsLimit = 30;
    private const int MaxDisplayModes = 4;

    private readonly Queue<string> _assistLogQueue = new();
    private UiText _assistEfficiencyText = null!;
    private UiText _assitGoals = null!;
    private UiText _assitLogText = null!;
    private UiImage _loggerBackgroundImage = null!;
    private IEventDispatcher? _eventDispatcher;
    private GameController _gameController = null!;
    private int _displayMode;

    private static string Aim => AssistParams.AimAtWinningLevel ? "WIN" : "LOSE";

    public static AssistValuesPanelController Create(SceneObject parent)
    {
        var ui = new UiBuilder();
        UiImage ground = DebugLayout.Plate(parent, "AssistValues", Tint.Black.WithAlpha(0.6f), new(1000, 500), new(0, 300));
        (ground.CatchesPointer, ground.Enabled) = (false, false);
        return ground.SceneObject.Add<AssistValuesPanelController>(panel =>
        {
            panel._loggerBackgroundImage = ground;
            panel._assistEfficiencyText = AddText("Efficiency", height: 60, y: 220);
            panel._assitGoals = AddText("Goals", height: 60, y: 160);
            panel._assitLogText = AddText("Log", height: 360, y: -60);
        });

        UiText AddText(string name, float height, float y)
        {
            UiText text = ui.Value(ground.SceneObject, name, "", TextStyle.Plate, new Vector2(960, height), new Vector2(0, y));
            text.Enabled = false;
            return text;
        }
    }

    public void InitializeByContext(IContext context)
    {
        _assistLogQueue.Clear();
        _gameController = context.Resolve<GameController>();
        ReleaseByContext(context);
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _eventDispatcher.AddListener<AssistParamsUpdated>(OnAssistParamsUpdated);
    }

    public void ResetDefaults() => _displayMode = 0;

    public void ReleaseByContext(IContext context) => StopListening();

    /// <summary>Cycles through the four display modes, the first of which shows nothing.</summary>
    public void LoggerToggleButtonHandler()
    {
        _displayMode = (_displayMode + 1) % MaxDisplayModes;
        _assistEfficiencyText.Enabled = _assitGoals.Enabled = _displayMode >= 1;
        _assitLogText.Enabled = _displayMode >= 2;
        _loggerBackgroundImage.Enabled = _displayMode >= 3;
    }

    /// <summary>Keeps the latest entries.</summary>
    public void AppendToLog(string entry)
    {
        _assistLogQueue.Enqueue(entry);
        if (_assistLogQueue.Count > LogsLimit)
            _assistLogQueue.Dequeue();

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

        ILevel level = _gameController.Level!;
        int targetWinRate = level.Stage switch
        {
            0 => level.TargetWinRate,
            1 => level.TargetWinRateT2,
            _ => level.TargetWinRateT3,
        };
        bool isHeldBack = AssistSystem.IsInGridHelpCoolDown(assistParams);
        _assistEfficiencyText.Text = string.Create(
            CultureInfo.InvariantCulture,
            $"AIM= {targetWinRate}%, {Aim}, CD={isHeldBack} DIFF={assistParams.WinLossValueDiff():F2}");
        _assitGoals.Text = "ASVER=" + level.AssistSystemUid;
    }
}
