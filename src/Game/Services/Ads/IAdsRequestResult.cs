namespace Tilewind.Services.Ads;

/// <summary>How a request to load or show an advertisement ended.</summary>
public interface IAdsRequestResult
{
    bool Success { get; }

    string Description { get; }
}
