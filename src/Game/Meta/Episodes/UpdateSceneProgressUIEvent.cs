using Tilewind.App.Messages;

namespace Tilewind.Meta.Episodes;

/// <summary>The progress of a scene may be shown.</summary>
public sealed class UpdateSceneProgressUIEvent : Message;
