namespace Tilewind.App.Messages;

/// <summary>Marks a message that can be sent through the dispatcher.</summary>
public interface IEvent;
