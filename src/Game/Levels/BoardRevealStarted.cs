using Tilewind.App.Messages;

namespace Tilewind.Levels;

/// <summary>The board of a new level comes into view.</summary>
public sealed class BoardRevealStarted : Message;
