namespace Tilewind.Content.Remote;

/// <summary>Where a downloaded file is kept.</summary>
public enum SaveMode
{
    Persistent = 0,
    Cache = 1,
}
