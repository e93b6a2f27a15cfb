using Tilewind.App.Messages;

namespace Tilewind.Levels.Play;

/// <summary>Sent when a level's board camera is ready. <c>Arg0</c> is the camera.</summary>
[PooledMessage]
public sealed class LevelCameraInitialized : Message<ViewCamera>;
