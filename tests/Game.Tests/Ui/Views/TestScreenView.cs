using Tilewind.Ui.Screens;

namespace Tilewind.Tests.Ui.Views;

internal sealed class TestScreenView : ScreensViewPresenter
{
    /// <summary>What the next view to show fails with; it belongs to the test that set it.</summary>
    internal static readonly Engine.Loop.ProcessValue<string?> s_breaksWith = new(null);

    protected override void OnShow()
    {
        if (s_breaksWith.Value is { } message)
            throw new InvalidOperationException(message);
    }
}
