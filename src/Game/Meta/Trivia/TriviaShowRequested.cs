using Tilewind.App.Messages;

namespace Tilewind.Meta.Trivia;

/// <summary>Asks for the question of the day.</summary>
[PooledMessage]
public sealed class TriviaShowRequested : Message;
