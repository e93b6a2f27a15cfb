/*
 * Identifies a propeller by value: records with the same PropellerId are equal.
 */
namespace Tilewind.Match3.Render.Waiting.Identifiers;

public sealed record PropellerIdentifier(int PropellerId);
