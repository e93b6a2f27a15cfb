namespace Tilewind.Ui.Transitions;

/// <summary>Whoever drives a transition.</summary>
public interface ITransitionScreen;
