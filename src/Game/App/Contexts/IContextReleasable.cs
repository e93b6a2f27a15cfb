namespace Tilewind.App.Contexts;

/// <summary>A service that gives back what it took from its context.</summary>
public interface IContextReleasable
{
    void ReleaseByContext(IContext context);
}
