using Tilewind.DevTools.Journeys;

namespace Tilewind.DevTools.Bots;

/// <summary>Something that happens to a running game, whatever it shows.</summary>
/// <param name="Name">Names it in reports.</param>
/// <param name="Strike">Makes it happen. It runs few frames, so that the next thing finds its traces.</param>
/// <param name="Errors">Parts of the errors that the game logs from then on because of it.</param>
internal sealed record Mishap(string Name, Action<Journey> Strike, params string[] Errors);
