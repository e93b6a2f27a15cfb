/*
 * Wraps a typed delegate so that the compiler can handle functions of different signatures alike.
 * An Of overload records the types and a factory; CreateCall later hands the factory the compiled
 * arguments and gets back a computation without parameters. Binding the arguments happens once, at
 * compile time, while computing them and calling the function happens at each run.
 */
namespace Tilewind.Meta.Scripting.Expressions;

/// <summary>A function of the game that expressions can call, with at most two parameters.</summary>
/// <remarks>A call computes its last argument first. Arguments are widened to their parameters, never narrowed.</remarks>
public sealed class ExternalFunction
{
    /// <summary>
    /// The second parameter is an optional action, run after the arguments are computed and just
    /// before the function. Nested calls are therefore traced before the call that contains them.
    /// </summary>
    private readonly Func<StackExprData[], Action?, Delegate> _createCall;

    private ExternalFunction(Type returnType, Type[] parameterTypes, Func<StackExprData[], Action?, Delegate> createCall)
    {
        ReturnType = returnType;
        ParameterTypes = parameterTypes;
        _createCall = createCall;
    }

    internal Type ReturnType { get; }

    internal Type[] ParameterTypes { get; }

    /// <summary>
    /// The inner lambda must remain a Func&lt;TResult&gt;, because ExpressionCompiler.PushValue
    /// reads the result type from its type argument.
    /// </summary>
    public static ExternalFunction Of<TResult>(Func<TResult> function) => new(typeof(TResult), [], (_, beforeCall) => () =>
    {
        beforeCall?.Invoke();
        return function();
    });

    public static ExternalFunction Of<T1, TResult>(Func<T1, TResult> function) =>
        new(typeof(TResult), [typeof(T1)], (arguments, beforeCall) =>
        {
            // The arguments are indexed without a check, so there must be at least as many as
            // parameters.
            Func<T1> computeFirst = Argument<T1>(arguments[0]);
            return () =>
            {
                T1 first = computeFirst();
                beforeCall?.Invoke();
                return function(first);
            };
        });

    public static ExternalFunction Of<T1, T2, TResult>(Func<T1, T2, TResult> function) =>
        new(typeof(TResult), [typeof(T1), typeof(T2)], (arguments, beforeCall) =>
        {
            Func<T1> computeFirst = Argument<T1>(arguments[0]);
            Func<T2> computeSecond = Argument<T2>(arguments[1]);
            return () =>
            {
                T2 second = computeSecond();
                T1 first = computeFirst();
                beforeCall?.Invoke();
                return function(first, second);
            };
        });

    internal bool HasSignatureOf(ExternalFunction other) =>
        ReturnType == other.ReturnType && ParameterTypes.SequenceEqual(other.ParameterTypes);

    /// <summary>True when every argument has exactly the type of its parameter.</summary>
    internal bool Accepts(StackExprData[] arguments) => arguments.Length == ParameterTypes.Length
        && ParameterTypes.SequenceEqual(arguments.Select(static argument => argument.ConvertTokenToType()));

    /// <summary>Returns the computation of a call. An argument that does not fit makes it fail when it runs.</summary>
    internal Delegate CreateCall(StackExprData[] arguments, ExpressionTrace? trace) => _createCall(
        arguments,
        trace is null
            ? null
            : () => trace.Write($"Eval: Call method 'Invoke' with ret type={ReturnType.Name} and args={arguments.Length}"));

    private static Func<T> Argument<T>(StackExprData argument)
    {
        // A Func<int> is not a Func<double>, so each widening needs its own wrapper: 5 becomes 5.0
        // for a double parameter. Whole numbers beyond 16777216 may be rounded when they become
        // float.
        Delegate? widened = argument.Expression switch
        {
            Func<int> whole when typeof(T) == typeof(long) => () => (long)whole(),
            Func<int> whole when typeof(T) == typeof(float) => () => (float)whole(),
            Func<int> whole when typeof(T) == typeof(double) => () => (double)whole(),
            Func<float> number when typeof(T) == typeof(double) => () => (double)number(),
            _ => argument.Expression,
        };
        // A misfit, such as 1.5 for an int, still compiles and throws only when this argument is
        // computed.
        return widened as Func<T> ?? (() => throw new ExpressionException(
            $"Can't pass {argument.ConvertTokenToType().Name} as a parameter of type {typeof(T).Name}"));
    }
}
