/*
 * Identifies a firework by value, so equal FireWorksIds make equal records.
 */
namespace Tilewind.Match3.Render.Waiting.Identifiers;

public sealed record FireWorksIdentifier(int FireWorksId);
