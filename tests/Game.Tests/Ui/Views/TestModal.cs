/*
 * Records its own life in Calls, so that a test can compare the order of setup, show, post-show
 * and hide; the settable flags decide how it answers the code that drives it.
 */
using Tilewind.Ui.Modals;

namespace Tilewind.Tests.Ui.Views;

/// <summary>A modal that notes what happens to it. Each kind is a class of its own, as real ones are.</summary>
internal sealed class TestModal<TKind> : BaseModalsController<IModalsViewPresenter>
{
    public List<string> Calls { get; } = [];

    public bool Bypasses { get; set; }

    public bool BreaksInShow { get; set; }

    public bool AsksPlayer { get; set; }

    public TestModalView TestView => (TestModalView)View!;

    public override bool MustBeAnswered => AsksPlayer;

    public override bool CanBypassTransition() => Bypasses;

    public override void Setup(ModalSetupParamsBase? setupParams) => Calls.Add("setup");

    /// <summary>
    /// Logs the call only when DoWhenReady runs the callback, not when this method is called.
    /// </summary>
    public void WhenReady(string call) => DoWhenReady(() => Calls.Add(call));

    public override void OnPostShow()
    {
        base.OnPostShow();
        Calls.Add("post-show");
    }

    protected override void OnShow()
    {
        base.OnShow();
        // Throws after the base has done its part, so "show" is not logged in that case.
        if (BreaksInShow)
            throw new InvalidOperationException("broken modal");

        Calls.Add("show");
    }

    protected override void OnPostHide()
    {
        base.OnPostHide();
        Calls.Add(ClosedIntentionally ? "closed" : "hidden");
    }
}
