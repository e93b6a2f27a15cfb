using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.Content;
using Tilewind.Meta.GameEvents;
using Tilewind.Player;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Levels.Success;

/// <summary>The screen after a won level without a leaderboard. It names the location and shows its flag.</summary>
public sealed class LevelSuccessNoLBViewPresenter : LevelSuccessBaseViewPresenter
{
    private const string FlagSuffix = "_FlagSprite";

    /// <summary>The flag for locations that have none of their own.</summary>
    private const string DefaultFlag = "flag";

    [Authored]
    internal UiText _locationName = null!;

    [Authored]
    internal AsyncLoadableImage _locationFlag = null!;

    private IScreensManager _screensManager = null!;
    private IGameEventManager _gameEventManager = null!;
    private ILocationManager _locationManager = null!;
    private Tween? _show;

    protected override void InitOnce(IContext context)
    {
        base.InitOnce(context);
        _screensManager = context.Resolve<IScreensManager>();
        _gameEventManager = context.Resolve<IGameEventManager>();
        _locationManager = context.Resolve<ILocationManager>();
    }

    protected override void Load()
    {
        if (_screensManager.GetCurrentScreenType() == ScreenType.SideMapLevelScreen
            && _gameEventManager.GetCurrentSideMapEvent() is { } gameEvent)
        {
            Show(gameEvent.NameText, gameEvent.Uid + FlagSuffix);
        }
        else
        {
            Show(_locationManager.MainProgressionLocation.LocalizedName, _locationManager.MainProgressionLocation.Flag);
        }
    }

    /// <summary>Starts the celebration. Until the buttons appear, a tap anywhere skips it and continues.</summary>
    protected override void StartMainFlow() => _show = Tweens.Delay(_delayBeforeButtonAnimationStart, OnWaitComplete, this);

    protected override void OnHide()
    {
        _show?.Stop();
        base.OnHide();
    }

    private void Show(string locationName, string flagName)
    {
        _locationName.Text = locationName;
        _locationFlag.Show(BuiltInContent.Find<Sprite>(flagName) is null ? DefaultFlag : flagName);
    }
}
