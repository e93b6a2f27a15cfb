/*
 * Identifies a TukTuk at a cell; equality needs both TukTukId and Coords to match.
 */
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render.Waiting.Identifiers;

public sealed record TukTukIdentifier(int TukTukId, Coords Coords);
