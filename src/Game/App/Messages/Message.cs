namespace Tilewind.App.Messages;

/// <summary>A message without arguments, and the base class of those with arguments.</summary>
public abstract class Message : IEvent;
