/*
 * Subscribes to the connected button and waits on a flag that the click handler sets. The
 * subscription ends after the click or on cancellation, both through StopListening.
 */
namespace Tilewind.Meta.Scripting.Graphs.Listeners;

/// <summary>Holds its flow until a button is clicked. Without a button the flow goes on at once.</summary>
public sealed class ButtonClickActionNode : FlowInActionNode
{
    public const string Target = nameof(Target);

    private UiButton? _currentButton;
    private bool _isClicked;

    public ButtonClickActionNode() => AddInput(Target);

    protected override async Task ExecuteInternal(ActionGraphContext graphContext, CancellationToken cancellationToken)
    {
        if (this.ReadInput<UiButton>(Target).OrNull() is not { } button)
            return;

        // A node started again while it waits drops its earlier subscription here, and a click
        // left in the flag cannot end the new wait.
        StopListening();
        _currentButton = button;
        button.Clicked.Add(OnButtonClicked);
        await Frames.Until(() => _isClicked, cancellationToken);
        StopListening();
    }

    protected override void OnCanceled() => StopListening();

    private void OnButtonClicked() => _isClicked = true;

    /// <summary>
    /// Can run twice or before any button was set, hence the null check.
    /// </summary>
    private void StopListening()
    {
        _currentButton?.Clicked.Remove(OnButtonClicked);
        _currentButton = null;
        _isClicked = false;
    }
}
