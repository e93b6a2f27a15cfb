/*
 * Stands between the ad services and those who want to hear of their placements. Calls such as
 * Restart go straight to the services, while each placement event passes through Relay, which
 * queues it for the end of the frame, and Deliver, which tells the listeners one by one. While
 * Deliver runs, _lockList sends changes of the listener set into two pending sets.
 */
using Tilewind.App.Contexts;

namespace Tilewind.Services.Ads;

/// <summary>Holds the ad services, and hands the events of their placements to the listeners.</summary>
/// <remarks>Placements may report on any thread. Each event is delivered at the end of the frame, on the main thread.</remarks>
public sealed class AdsManager : IAdsManager, IAdsListener
{
    private readonly List<IAdsService> _services = [];
    private readonly HashSet<IAdsListener> _listeners = [];
    private readonly HashSet<IAdsListener> _pendingToAdd = [];
    private readonly HashSet<IAdsListener> _pendingToRemove = [];
    /// <summary>
    /// True only during Deliver. Adding to a HashSet inside its own foreach would make the loop
    /// throw, so changes wait until the loop is over.
    /// </summary>
    private bool _lockList;

    /// <summary>
    /// Adding the same service twice has no effect, so it is initialised only once per Initialize.
    /// </summary>
    public void AddService(IAdsService service)
    {
        if (!_services.Contains(service))
            _services.Add(service);
    }

    public void AddListener(IAdsListener listener) => (_lockList ? _pendingToAdd : _listeners).Add(listener);

    /// <summary>
    /// A listener removed during a delivery stays in the set until the end, so it may still receive
    /// the current event.
    /// </summary>
    public void RemoveListener(IAdsListener listener)
    {
        if (_lockList)
            _pendingToRemove.Add(listener);
        else
            _listeners.Remove(listener);
    }

    /// <summary>
    /// Services get a context of their own, in which they can resolve this manager as well as the
    /// application's services.
    /// </summary>
    public void Initialize(IContext context)
    {
        var servicesContext = new AdsServicesContext();
        servicesContext.AddServiceToRegister<IAdsManager>(this);
        servicesContext.RegisterContext(context);
        _services.ForEach(service => service.Initialize(servicesContext));
    }

    /// <summary>
    /// Placements come from the service added first; without services the result is null.
    /// </summary>
    public IAdsPlacement? CreatePlacement(string name, AdsPlacementParamsBase? adsParams) =>
        _services.FirstOrDefault()?.CreatePlacement(name, adsParams);

    public void OnPauseChanged(bool pause) => _services.ForEach(service => service.OnPauseChanged(pause));

    public bool IsReady() => _services.Exists(static service => service.IsReady());

    /// <summary>
    /// Without a service of the requested type the result is the default value.
    /// </summary>
    public ImpressionData GetCurrentImpressionData<TService>()
        where TService : IAdsService =>
        _services.Find(static service => service is TService)?.GetCurrentImpressionData() ?? default;

    public void Restart() => _services.ForEach(static service => service.Restart());

    public void OnLoaded(IAdsPlacement placement, IAdsRequestResult result) =>
        Relay(listener => listener.OnLoaded(placement, result));

    public void OnStarted(IAdsPlacement placement) => Relay(listener => listener.OnStarted(placement));

    public void OnShown(IAdsPlacement placement, IAdsRequestResult result) =>
        Relay(listener => listener.OnShown(placement, result));

    public void OnDismissed(IAdsPlacement placement) => Relay(listener => listener.OnDismissed(placement));

    public void OnRewarded(IAdsPlacement placement, string currency, double amount) =>
        Relay(listener => listener.OnRewarded(placement, currency, amount));

    public void OnPreLoading(IAdsPlacement placement) => Relay(listener => listener.OnPreLoading(placement));

    public void OnPreLoadingFinished(IAdsPlacement placement) => Relay(listener => listener.OnPreLoadingFinished(placement));

    private void Relay(Action<IAdsListener> tell) => GameLoop.Current.PostToEndOfFrame(() => Deliver(tell));

    private void Deliver(Action<IAdsListener> tell)
    {
        _lockList = true;
        foreach (IAdsListener listener in _listeners)
        {
            try
            {
                tell(listener);
            }
            catch (Exception failure)
            {
                // The event may be a reward that the next listener pays.
                EngineLog.Exception(failure, listener);
            }
        }

        _lockList = false;
        // Additions are merged before removals, so a listener added and then removed within one
        // delivery ends up outside.
        _listeners.UnionWith(_pendingToAdd);
        _pendingToAdd.Clear();
        _listeners.ExceptWith(_pendingToRemove);
        _pendingToRemove.Clear();
    }
}
