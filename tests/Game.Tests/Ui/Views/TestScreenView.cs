using Tilewind.Ui.Screens;

namespace Tilewind.Tests.Ui.Views;

internal sealed class TestScreenView : ScreensViewPresenter
{
    /// <summary>The error message with which the next view fails to show. It is reset after each test.</summary>
    internal static readonly Engine.Loop.ProcessValue<string?> s_breaksWith = new(null);

    protected override void OnShow()
    {
        if (s_breaksWith.Value is { } message)
            throw new InvalidOperationException(message);
    }
}
