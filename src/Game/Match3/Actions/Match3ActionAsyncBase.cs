/*
 * Adds nothing to `Match3ActionBase` but a separate base type for derived actions.
 */
namespace Tilewind.Match3.Actions;

public abstract class Match3ActionAsyncBase : Match3ActionBase;
