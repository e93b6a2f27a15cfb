namespace Tilewind.App.Contexts;

internal sealed class ContextReleaser(ContextBase context) : IContextReleaser
{
    private readonly ContextBase _context = context;

    public void ReleaseContext() => _context.UnregisterContext();
}
