using Tilewind.App.Messages;

namespace Tilewind.Meta.Tutorials;

/// <summary>Sent when a tutorial has made a change that must be saved at once.</summary>
[PooledMessage]
public sealed class TutorialForceSaveEvent : Message;
