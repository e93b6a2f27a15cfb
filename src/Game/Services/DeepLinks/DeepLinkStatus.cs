namespace Tilewind.Services.DeepLinks;

/// <summary>Whether the backend is being asked about a gift link.</summary>
public enum DeepLinkStatus
{
    None = 0,
    Loading = 1,
}
