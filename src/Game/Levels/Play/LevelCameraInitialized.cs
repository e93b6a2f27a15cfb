using Tilewind.App.Messages;

namespace Tilewind.Levels.Play;

/// <summary>Brings the camera that sees the board of the new level.</summary>
[PooledMessage]
public sealed class LevelCameraInitialized : Message<ViewCamera>;
