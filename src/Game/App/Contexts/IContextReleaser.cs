namespace Tilewind.App.Contexts;

/// <summary>Releases all services of a context and empties it.</summary>
public interface IContextReleaser
{
    void ReleaseContext();
}
