namespace Tilewind.App.Messages;

/// <summary>Marks what features tell each other through the dispatcher.</summary>
public interface IEvent;
