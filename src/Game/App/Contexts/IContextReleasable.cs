namespace Tilewind.App.Contexts;

/// <summary>A service that cleans up when its context is released.</summary>
public interface IContextReleasable
{
    void ReleaseByContext(IContext context);
}
