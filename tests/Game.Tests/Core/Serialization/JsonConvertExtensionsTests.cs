/*
 * Checks reading JSON answers, telling JSON from other texts, and turning object graphs into bytes
 * and back. The reading helpers return null or false for bad input and report it to the stage's
 * log, so those tests compare both the result and the number of errors. Only the byte reader
 * throws.
 */
using Engine.Testing;
using Tilewind.Core.Serialization;

namespace Tilewind.Tests.Core.Serialization;

public class JsonConvertExtensionsTests
{
    [Fact]
    public void Reads_names_in_any_case_and_numbers_as_texts()
    {
        Answer? answer = JsonConvertExtensions.TryDeserializeObject<Answer>("""{"SCORE":"5","unknown":1,"inner":{"name":"x"}}""");

        Assert.Equal((5, "x"), (answer?.Score, answer?.Inner?.Name));
        // No text at all gives null without needing a stage to log to.
        Assert.Null(JsonConvertExtensions.TryDeserializeObject<Answer>(null));
    }

    /// <summary>
    /// The logged answer has its session id and token masked, even when the token sits in a JSON
    /// text inside another value. Two fields that don't fit give two errors. The array and the
    /// plain text fail as a whole, and the log then also shows the expected structure, beginning
    /// with Score.
    /// </summary>
    [Theory]
    [InlineData("""{"Score":"many","sessionId":"s3cret"}""", 1, "RESPONSE: {\"Score\":\"many\",\"sessionId\":\"***\"}")]
    [InlineData("""{"Score":"many","data":"{\"token\":\"s3cret\"}"}""", 1, """:\"***"}"}""")]
    [InlineData("""{"Score":"many","Name":{"x":1}}""", 2, "Type mismatch for key 'Name'. Expected: ")]
    [InlineData("""[1]""", 1, "For test : Json deserialization exception: ")]
    [InlineData("no json", 1, "DTO STRUCTURE: {\"Score\":0,")]
    public void Reports_what_does_not_fit(string response, int errorCount, string expected)
    {
        using TestStage stage = new();

        Assert.Null(JsonConvertExtensions.TryDeserializeObject<Answer>(response, "test"));
        Assert.Equal(errorCount, stage.Errors.Count);
        Assert.Contains(expected, string.Join('\n', stage.Errors));
    }

    /// <summary>
    /// 42 is correct JSON by itself but neither object nor array, so it is turned down silently;
    /// only a text that looks like an object and fails to parse logs an error.
    /// </summary>
    [Theory]
    [InlineData(""" {"a":1} """, true, 0)]
    [InlineData("[]", true, 0)]
    [InlineData("42", false, 0)]
    [InlineData("""{"a":}""", false, 1)]
    public void Tells_objects_and_arrays_from_other_texts(string text, bool isValid, int errorCount)
    {
        using TestStage stage = new();

        Assert.Equal(isValid, JsonValidation.IsValidJson(text));
        Assert.Equal(errorCount, stage.Errors.Count);
    }

    [Fact]
    public void Bytes_keep_the_types_of_the_game_only()
    {
        // The list mixes simple values with a type of the game, and each must come back with its
        // own type.
        List<object> graph = [1, "text", new Tilewind.Core.Containers.Node<int>(5)];
        List<object>? copy = (List<object>?)GenericSerialization.Base64ToObject(GenericSerialization.ObjectToBase64(graph));

        Assert.Equal((1, "text"), (copy?[0], copy?[1]));
        Assert.Equal(5, Assert.IsType<Tilewind.Core.Containers.Node<int>>(copy?[2]).Value);

        // Writing a foreign type works; it is reading it that has to fail. The write stands
        // outside the assertion so that a failure there isn't taken for the expected one.
        byte[] foreign = GenericSerialization.ObjectToByteArray(new UriBuilder("x"));
        Assert.ThrowsAny<Exception>(() => GenericSerialization.ByteArrayToObject(foreign));
    }

    /// <summary>
    /// Answer and Inside hold each other, so anything that writes out their structure has to stop
    /// at the cycle.
    /// </summary>
    public sealed class Answer
    {
        public int Score { get; set; }

        public string? Name { get; set; }

        public Inside? Inner { get; set; }
    }

    public sealed class Inside
    {
        public string? Name { get; set; }

        public Answer? Outer { get; set; }
    }
}
