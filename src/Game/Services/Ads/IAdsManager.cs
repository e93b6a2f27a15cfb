using Tilewind.App.Contexts;

namespace Tilewind.Services.Ads;

/// <summary>The game's access to advertising: it holds the ad services and relays the events of their placements.</summary>
public interface IAdsManager
{
    /// <summary>Only services that are added before <see cref="Initialize"/> are initialised.</summary>
    void AddService(IAdsService service);

    /// <summary>Adds a listener. One that is added during a delivery starts with the next event.</summary>
    void AddListener(IAdsListener listener);

    /// <summary>Removes a listener. One that is removed during a delivery still receives that event.</summary>
    void RemoveListener(IAdsListener listener);

    void Initialize(IContext context);

    /// <summary>Lets the first service create the placement. Returns null without a service.</summary>
    /// <exception cref="ArgumentException">The service does not accept the parameters.</exception>
    IAdsPlacement? CreatePlacement(string name, AdsPlacementParamsBase? adsParams);

    void OnPauseChanged(bool pause);

    /// <summary>Returns whether any service is ready.</summary>
    bool IsReady();

    /// <summary>Returns the last impression of the first service of that type, or the empty value without one.</summary>
    ImpressionData GetCurrentImpressionData<TService>()
        where TService : IAdsService;
}
