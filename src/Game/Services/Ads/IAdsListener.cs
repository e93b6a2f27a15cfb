namespace Tilewind.Services.Ads;

/// <summary>Receives the events of ad placements. A listener implements only those that it needs.</summary>
public interface IAdsListener
{
    void OnLoaded(IAdsPlacement placement, IAdsRequestResult result)
    {
    }

    void OnStarted(IAdsPlacement placement)
    {
    }

    void OnShown(IAdsPlacement placement, IAdsRequestResult result)
    {
    }

    void OnDismissed(IAdsPlacement placement)
    {
    }

    void OnRewarded(IAdsPlacement placement, string currency, double amount)
    {
    }

    void OnPreLoading(IAdsPlacement placement)
    {
    }

    void OnPreLoadingFinished(IAdsPlacement placement)
    {
    }
}
