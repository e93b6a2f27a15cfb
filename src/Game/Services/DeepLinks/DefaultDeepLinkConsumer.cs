using System.Collections;
using Tilewind.App;
using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Meta.Calendar;
using Tilewind.Services.DeepLinks.Commands;
using Tilewind.Ui.Modals;

namespace Tilewind.Services.DeepLinks;

/// <summary>Runs one command for the current link, and steps it every frame until it ends.</summary>
/// <remarks>
/// Every link leaves the queue when its command ends, except a gift that is undecided: that one is tried again at its next
/// delivery. A link that arrives meanwhile follows once the modals of the one before it are closed. A link that brings the window
/// back waits until the features know of the dates that have passed.
/// </remarks>
public sealed class DefaultDeepLinkConsumer : IDeepLinkListener, IContextInitializable
{
    /// <summary>How long a link waits for the calendar, which may have to ask the server for the time.</summary>
    private const double LongestDateWaitSeconds = 5;

    private IContext? _localContext;
    private ICoroutineExecutor _coroutineExecutor = null!;
    private IDeepLinkManager _deepLinkManager = null!;
    private DeepLinkExecutionManager _deepLinkExecutionManager = null!;
    private IModalsManager _modalsManager = null!;
    private ICalendar _calendar = null!;
    private DeepLinkCommand? _command;
    private Routine? _routine;
    private bool _isNextLinkWaiting;

    public void InitializeByContext(IContext context)
    {
        _localContext = context;
        _coroutineExecutor = context.Resolve<ICoroutineExecutor>();
        _deepLinkManager = context.Resolve<IDeepLinkManager>();
        _deepLinkExecutionManager = context.Resolve<DeepLinkExecutionManager>();
        _modalsManager = context.Resolve<IModalsManager>();
        _calendar = context.Resolve<ICalendar>();
    }

    public void ReleaseByContext(IContext context)
    {
        _localContext = null;
        _command?.CurrentStatus = CommandStatus.Failure;
        _command = null;
        _coroutineExecutor.StopCoroutine(_routine);
        _routine = null;
    }

    public void OnDeepLinkData(DeepLinkData link)
    {
        if (link == default)
        {
            QzvDebug.LogError(LogCat.DeepLink, "Data can't be null");
            return;
        }

        if (_command is not null)
        {
            _isNextLinkWaiting |= link != _command.Link;
            return;
        }

        _isNextLinkWaiting = false;
        _coroutineExecutor.StopCoroutine(_routine);
        _command = MakeCommand(link);
        if (_command is not null)
        {
            _routine = _coroutineExecutor.StartCoroutine(Run(_command));
            return;
        }

        QzvDebug.LogErrorFormat(LogCat.DeepLink, "Can't find command for {0}", link.Type);
        _deepLinkManager.MarkAsInvalid(link);
    }

    /// <summary>Returns null for an invitation, which leads nowhere in the game.</summary>
    private static DeepLinkCommand? MakeCommand(DeepLinkData link) => link.Type switch
    {
        DeepLinkType.Promo => new DeeplinkPromoCommand(link),
        DeepLinkType.BuddyGift => new AcceptBuddyGiftCommand(link),
        DeepLinkType.GenericGift => new AwardGiftCommand(link),
        DeepLinkType.PoiShare => new AcceptPoiShare(link),
        DeepLinkType.Modal => new DeepLinkOpenModalCommand(link),
        _ => null,
    };

    private IEnumerator Run(DeepLinkCommand command)
    {
        for (double end = FrameTime.UnscaledNow + LongestDateWaitSeconds; !_calendar.IsUpToDate && FrameTime.UnscaledNow < end;)
            yield return null;

        Step(command);

        // A link that is refused at once must not make the map close its modals for a wait.
        if (command is DeepLinkValidationCommand { IsValidating: true })
            _deepLinkExecutionManager.SetDeeplinkStatus(DeepLinkStatus.Loading);

        do
        {
            yield return null;
            Step(command);
        }
        while (!command.IsFinished());

        _deepLinkExecutionManager.SetDeeplinkStatus(DeepLinkStatus.None);
        _command = null;
        if (!_isNextLinkWaiting)
            yield break;

        // The map closes all modals for a new link, and would close what this one has just opened.
        while (command.WasExecuted && _modalsManager.IsShowingAModal(includingQueue: true))
            yield return null;

        _routine = null;
        _deepLinkManager.UpdateCurrentDeepLink();
    }

    private void Step(DeepLinkCommand command)
    {
        try
        {
            command.Execute(_localContext!);
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure);
            command.MarkAsInvalid();
        }
    }
}
