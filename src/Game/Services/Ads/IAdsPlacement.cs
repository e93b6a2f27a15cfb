namespace Tilewind.Services.Ads;

/// <summary>A slot into which one advertisement at a time is loaded. It reports to an <see cref="IAdsListener"/>.</summary>
public interface IAdsPlacement
{
    void Preload();

    bool IsReady();

    bool IsLoading();

    void Hide();

    void Destroy();

    Task<IAdsRequestResult> ShowAsync(string? placementId);
}
