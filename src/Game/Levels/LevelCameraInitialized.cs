using Tilewind.App.Messages;

namespace Tilewind.Levels;

/// <summary>Brings the camera that sees the board of the new level.</summary>
public sealed class LevelCameraInitialized : Message<ViewCamera>;
