namespace Tilewind.App.Messages;

/// <summary>A message that says only that something happened.</summary>
public abstract class Message : IEvent;
