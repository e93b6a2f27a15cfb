using Tilewind.App.Messages;

namespace Tilewind.Meta.Trivia;

/// <summary>Asks for the question of the day.</summary>
public sealed class TriviaShowRequested : Message;
