/*
 * Checks the infix evaluator: the numbers and truths it gives, its error messages, the order of
 * its calls and its cache. The constructor publishes a small set of members under the name "my",
 * and the cases reach them from expression text. Note records its argument in a shared list, which
 * shows what was called and when. xUnit creates the class anew for each case, so neither the list
 * nor the cache carries over.
 */
using Engine.Testing;
using Tilewind.Meta.Scripting.Expressions;

namespace Tilewind.Tests.Meta.Scripting;

public sealed class ExpressionTests
{
    private readonly InfixExpressionEvaluator _evaluator = new();
    private readonly List<int> _noted = [];

    public ExpressionTests()
    {
        // The members differ in type on purpose. Total is a long, which the evaluator refuses as a
        // result; Half takes a double, so an int must be widened; the two Get overloads differ
        // only in the order of their parameter types.
        PublishedMembers<List<int>> members = new PublishedMembers<List<int>>()
            .Property<int>("Five", static _ => 5)
            .Property<long>("Total", static _ => 5)
            .Command("Reset", static noted => noted.Clear())
            .Function<int, int>("Note", static (noted, value) =>
            {
                noted.Add(value);
                return value;
            })
            .Function<int, int, int>("Minus", static (_, a, b) => a - b)
            .Function<double, float>("Half", static (_, value) => (float)value / 2)
            .Function<int, string, int>("Get", static (_, _, _) => 1)
            .Function<string, int, int>("Get", static (_, _, _) => 2)
            .Function<string, float>("Run", (_, text) => _evaluator.EvaluateFloatExpression(text));
        _evaluator.RegisterObject("my", _noted, members, logErrorOnOverride: true);
    }

    /// <summary>
    /// Powers group from the left, so 2 ^ 3 ^ 2 is 8 ^ 2 = 64. Two ints divide as ints, cutting 3.5
    /// to 3 and giving 0 for a zero divisor, while one float operand makes it a float division. Int
    /// sums wrap around. Empty arguments beside a comma are skipped.
    /// </summary>
    [Theory]
    [InlineData("", 0)]
    [InlineData("1 + 2 * 3", 7)]
    [InlineData("(1+2)*3", 9)]
    [InlineData("10 - 4 - 3", 3)]
    [InlineData("2 ^ 3 ^ 2", 64)]
    [InlineData("0 - 7 / 2", -3)]
    [InlineData("7 / 2.", 3.5f)]
    [InlineData("7 / 0", 0)]
    [InlineData("7.0 / 0", float.PositiveInfinity)]
    [InlineData("2147483647 + 1", int.MinValue)]
    [InlineData("(2147483647 + 1) / (0 - 1)", int.MinValue)]
    [InlineData("2 ^ 31", int.MaxValue)]
    [InlineData("2 ^ 200", int.MinValue)]
    [InlineData("tRUE", 1)]
    [InlineData("my.Five * my.Five()", 25)]
    [InlineData("my:Minus(my:Note (9), 1 + 2)", 6)]
    [InlineData("my:Note(,1) + my:Note(2,) + my:Note((1 + 2))", 6)]
    [InlineData("my:Half(3)", 1.5f)]
    [InlineData("my:Get('a', 1)", 2)]
    [InlineData("1 + my:Run('2 * 3') + 1", 8)]
    public void A_formula_gives_its_number(string expression, float number) =>
        Assert.Equal(number, _evaluator.EvaluateFloatExpression(expression));

    /// <summary>
    /// Equality between an int and a float drops the fraction, so 3 == 3.7 holds, but the order
    /// comparison keeps it and 3 &lt; 3.7 holds too. A string or a void call as the whole result
    /// counts as false.
    /// </summary>
    [Theory]
    [InlineData("", false)]
    [InlineData("0.5", true)]
    [InlineData("'yes'", false)]
    [InlineData("1 < 2 == true", true)]
    [InlineData("true && false || true", true)]
    [InlineData("false Or not false and 1 = 1", true)]
    [InlineData("false | true & true", true)]
    [InlineData("!!1 && !0 && !(1 > 2)", true)]
    [InlineData("!my:Note(0) && !my.Five == false", true)]
    [InlineData("3 == 3.7 && 3 < 3.7", true)]
    [InlineData("3 != 3.2", false)]
    [InlineData("5>=my.Five", true)]
    [InlineData("'a b' + \"+'c\" == \"a b+'c\"", true)]
    [InlineData("'a' == 'A'", false)]
    [InlineData("'' < 'a' && 1 != true", true)]
    [InlineData("my:Reset()", false)]
    public void A_condition_gives_its_truth(string expression, bool holds) =>
        Assert.Equal(holds, _evaluator.EvaluatePredicate(expression));

    /// <summary>
    /// A name runs on through an operator without spaces, so my.Five&gt;5 is one token, while
    /// 5&gt;=my.Five can be read. Word operators and literals match as prefixes, which leaves "der"
    /// of "order". There is no unary minus, hence 0 - 1 in the formulas above. A single space is an
    /// error, though empty text is not.
    /// </summary>
    [Theory]
    [InlineData("my.Five>5", "Unidentified token type. Value: 'my.Five>5'")]
    [InlineData("1.2.3", "Unidentified token type. Value: '.3'")]
    [InlineData("'abc", "String constant doesn't end with quote symbol: 'abc")]
    [InlineData("'abc\"", "String constant start and end quotes are different")]
    [InlineData("order", "Unknown method identifier 'der'")]
    [InlineData("truest", "Unknown method identifier 'st'")]
    [InlineData("nope", "Unknown method identifier 'nope'")]
    [InlineData("(my.Five)", "Unexpected token 'parenthesisClose' after method identifier 'my.Five'")]
    [InlineData("-5", "Binary operator 'sub' expected 2 values in stack but got 1")]
    [InlineData(" ", "Incorrect values amount left in the stack: 0")]
    [InlineData("1 + !", "Unary operator 'not' was not converted")]
    [InlineData("(1 + 2", "Unused operator left: parenthesisOpen")]
    [InlineData("1 + 2)", "close parenthesis token is not paired")]
    [InlineData("(1, 2)", "Coma token is not inside")]
    [InlineData("5 + my:Note(,)", "Coma token has no method argument")]
    [InlineData("my:Note(1 2)", "More than one value argument")]
    [InlineData("my:Note((1))", "Method 'my:Note' (Invoke) received incorrect arguments count = 0, expected = 1")]
    [InlineData("my:Get(1, 1)", "Could't find method 'my:Get' with required signature (arguments count=2)")]
    [InlineData("my:Note(1.5)", "Can't pass Single")]
    [InlineData("my:Note(my:Reset())", "Not a value token can't be converted to type. Token: voidToken")]
    [InlineData("my.Total > 1", "Unexpected retType: Int64")]
    [InlineData("2147483648", "'2147483648' is no Int32")]
    [InlineData("!5 + 1", "3Unexpected binary operation 'add' operands: a='boolean', b=intNum")]
    [InlineData("'a' > 'b'", "22Unexpected")]
    [InlineData("1 && true", "17Unexpected")]
    [InlineData("true == my:Reset()", "34Unexpected")]
    [InlineData("my:Reset() == 1", "36Unexpected")]
    [InlineData("!'a'", "Unexpected token type 'stringConst' for operand of the Not")]
    public void A_broken_expression_says_why_and_leaves_the_evaluator_usable(string expression, string message)
    {
        // Only the start of the message is compared, so the texts above may stop early but must
        // match letter for letter.
        Assert.StartsWith(message, Assert.Throws<ExpressionException>(() => _evaluator.EvaluatePredicate(expression)).Message);
        // Runs on the same evaluator, so values or operators left behind by the failure would
        // spoil this 3 - 2.
        Assert.Equal(1, _evaluator.EvaluateFloatExpression("my:Minus(3, 2)"));
    }

    /// <summary>
    /// Operands are evaluated from left to right, but arguments from the last to the first, so
    /// Minus notes 2 before 1. An || stops after a true left side, and comparing an int with a
    /// string is settled without making the call.
    /// </summary>
    [Theory]
    [InlineData("my:Note(1) + my:Note(2)", new[] { 1, 2 })]
    [InlineData("my:Minus(my:Note(1), my:Note(2))", new[] { 2, 1 })]
    [InlineData("my:Note(1) > 0 || my:Note(2) > 0", new[] { 1 })]
    [InlineData("my:Note(1) == 'a'", new int[0])]
    public void Calls_are_made_in_a_fixed_order_and_only_when_needed(string expression, int[] calls)
    {
        _evaluator.EvaluatePredicate(expression);
        Assert.Equal(calls, _noted);
    }

    [Fact]
    public void A_replaced_function_is_reported_and_reaches_only_new_compilations()
    {
        using var stage = new TestStage();
        // Puts the compiled expression into the cache; without this the later call would compile
        // with the new function and give 6.
        _evaluator.EvaluateFloatExpression("my.Five");

        // The key is the object's name joined to the member's, so this replaces the property from
        // the constructor. The replacement takes effect although it is logged as an error.
        _evaluator.RegisterExternalFunction("my.Five", ExternalFunction.Of(static () => 6), logErrorOnOverride: true);

        Assert.Contains("Already registered function 'my.Five'", Assert.Single(stage.Errors));
        Assert.Equal(5, _evaluator.EvaluateFloatExpression("my.Five"));
        _evaluator.ClearCachedExpressions();
        Assert.Equal(6, _evaluator.EvaluateFloatExpression("my.Five"));
    }

    [Fact]
    public void A_cached_condition_allocates_nothing()
    {
        // Both sides have to be true, 5 == 5 and 1.5 > 1, so that the measured run reaches the
        // second call as well.
        const string condition = "my:Minus(7, 2) == my.Five && my:Half(3) > 1";
        // The first run compiles and may allocate; only the second is measured. The counter covers
        // this thread alone, so tests on other threads do not disturb it.
        _evaluator.EvaluatePredicate(condition);

        long before = GC.GetAllocatedBytesForCurrentThread();
        _evaluator.EvaluatePredicate(condition);

        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }
}
