namespace Tilewind.Ui.Transitions;

/// <summary>Marks the object that drives a transition.</summary>
public interface ITransitionScreen;
