using Tilewind.App.Contexts;

namespace Tilewind.Ui.Views;

/// <summary>A context without services of its own.</summary>
public sealed class ViewsContext : ContextBase
{
    protected override void OnRegisterContext()
    {
        // It only stands below another one.
    }
}
