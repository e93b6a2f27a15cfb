using Tilewind.App.Messages;

namespace Tilewind.Levels;

/// <summary>The last tile of a new level has landed; the board follows in the next frame.</summary>
public sealed class TileRevealJustFinishedEvent : Message;
