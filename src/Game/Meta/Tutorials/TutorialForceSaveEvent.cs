using Tilewind.App.Messages;

namespace Tilewind.Meta.Tutorials;

/// <summary>A tutorial has done something that must be saved at once.</summary>
[PooledMessage]
public sealed class TutorialForceSaveEvent : Message;
