using Tilewind.App.Messages;

namespace Tilewind.Meta.Episodes;

/// <summary>Asks the HUD to animate the scene's progress bar to the recorded progress.</summary>
[PooledMessage]
public sealed class UpdateSceneProgressUIEvent : Message;
