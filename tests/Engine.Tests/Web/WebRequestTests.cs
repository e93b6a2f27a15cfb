/*
 * Sends web requests and checks how each one ends: its result, status, data and error. Some tests
 * use HttpTransport.Shared and talk to OneAnswerServer over a loopback socket, where a task reads
 * the request and writes a prepared answer. The others get their answers from stage.Web and
 * advance game time by stepping the stage. SendAndHold returns the finished result, while Send
 * needs the stage to be stepped.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using Engine.Web;
using WebRequest = Engine.Web.WebRequest;

namespace Engine.Tests.Web;

public class WebRequestTests
{
    /// <summary>
    /// Path, raw answer, then the expected result, status and text. A 404 is an error but keeps its
    /// status and text. The torn answer promises 50 bytes and sends 3, and the mute one closes
    /// without a word; both end with status 0 and no text.
    /// </summary>
    public static TheoryData<string, string, WebResult, int, string> Answers => new()
    {
        { "/file", "HTTP/1.1 200 OK\r\nContent-Length: 5\r\nX-Kind: a\r\n\r\nhello", WebResult.Success, 200, "hello" },
        { "/part", "HTTP/1.1 206 Partial Content\r\nContent-Length: 2\r\n\r\nel", WebResult.Success, 206, "el" },
        { "/gone", "HTTP/1.1 404 Not Found\r\nContent-Length: 4\r\n\r\ngone", WebResult.ProtocolError, 404, "gone" },
        { "/torn", "HTTP/1.1 200 OK\r\nContent-Length: 50\r\n\r\nhel", WebResult.ConnectionError, 0, "" },
        { "/mute", "", WebResult.ConnectionError, 0, "" },
    };

    [Theory]
    [MemberData(nameof(Answers))]
    public void A_request_ends_in_one_of_the_known_ways(string path, string answer, WebResult result, int status, string text)
    {
        using var stage = new TestStage();
        using var server = new OneAnswerServer(answer);
        WebRequest.Transport = HttpTransport.Shared;
        // The body has to end in "body", because the server starts to answer only when it has read
        // that.
        using var request = new WebRequest(server.Address + path, "PUT")
        {
            Body = "body"u8.ToArray(),
            Range = (1, 2),
            TimeoutSeconds = 5,
        };
        request.WithHeader("X-Asked", "yes");

        Assert.Equal(result, request.SendAndHold());

        Assert.Equal((status, text), (request.StatusCode, request.Text));
        Assert.StartsWith($"PUT {path} HTTP/1.1", server.Heard);
        Assert.Contains("Range: bytes=1-2", server.Heard);
        Assert.Contains("X-Asked: yes", server.Heard);
        Assert.EndsWith("body", server.Heard);
        Assert.Equal(result == WebResult.Success, request.Error is null);
    }

    [Fact]
    public void Nobody_there_and_nobody_answering_are_connection_errors()
    {
        using var stage = new TestStage();
        WebRequest.Transport = HttpTransport.Shared;
        // Without an answer the server goes on reading, so only the timeout can end the request.
        using var silent = new OneAnswerServer(null);
        using var slow = new WebRequest(silent.Address) { TimeoutSeconds = 0.1 };
        using var nowhere = new WebRequest("http://127.0.0.1:1/");
        // An address that is not for the web ends in a result as well, not in an exception.
        using var strange = new WebRequest("file:///etc/hostname");

        // Tuple parts are evaluated from left to right, so TimedOut is read after the request has
        // ended.
        Assert.Equal((WebResult.ConnectionError, true), (slow.SendAndHold(), slow.TimedOut));
        Assert.Equal((WebResult.ConnectionError, false), (nowhere.SendAndHold(), nowhere.TimedOut));
        Assert.Equal(WebResult.ConnectionError, strange.SendAndHold());
    }

    [Fact]
    public void An_answer_without_end_is_refused_once_it_is_too_long()
    {
        using var stage = new TestStage();
        WebRequest.Transport = HttpTransport.Shared;
        // Without a Content-Length the client cannot tell where the answer ends, so only
        // LongestAnswerBytes, here 1048576, stops it.
        using var endless = new OneAnswerServer("HTTP/1.1 200 OK\r\n\r\nhello") { RepeatsItself = true };
        using var request = new WebRequest(endless.Address, "PUT") { Body = "body"u8.ToArray(), LongestAnswerBytes = 1 << 20 };

        Assert.Equal((WebResult.DataError, 0), (request.SendAndHold(), request.Data.Length));
    }

    [Fact]
    public void A_test_answers_for_the_web_in_game_time()
    {
        using var stage = new TestStage();
        stage.Web.Answer("/avatar", "png");
        stage.Web.Hang("/slow");
        using var avatar = new WebRequest("http://any/avatar");
        using var slow = new WebRequest("http://any/slow") { TimeoutSeconds = 10 };
        using var aborted = new WebRequest("http://any/slow");
        using var unknown = new WebRequest("http://any/");
        foreach (WebRequest request in new[] { avatar, slow, aborted, unknown })
            request.Send().Forget();

        // Even a prepared answer does not arrive within Send; it takes a step of the stage.
        Assert.False(avatar.IsDone);
        aborted.Abort();
        stage.Step(2);
        Assert.Equal("png", avatar.Text);
        Assert.Equal("Request aborted", aborted.Error);
        Assert.Equal(WebResult.ConnectionError, unknown.Result);

        // These 9.9 seconds stay below the timeout of 10, and the next 0.2 go past it.
        stage.Run(9.9);
        Assert.False(slow.IsDone);
        stage.Run(0.2);
        Assert.True(slow.TimedOut);
        // Aborted and unanswered requests are counted too.
        Assert.Equal(4, stage.Web.Requests.Count);
    }

    [Fact]
    public void A_receiver_takes_the_data_or_refuses_it()
    {
        using var stage = new TestStage();
        stage.Web.Answer("/", "reply");
        var taking = new Receiver();
        using var taken = new WebRequest("http://any/") { Receiver = taking };
        using var refused = new WebRequest("http://any/") { Receiver = new Receiver { Refuses = true } };

        Assert.Equal(WebResult.Success, taken.SendAndHold());
        // The length is told first, then the data, then the end.
        Assert.Equal("5 reply done", taking.Heard);
        Assert.Equal(WebResult.DataError, refused.SendAndHold());
    }

    private sealed class Receiver : IWebReceiver
    {
        public bool Refuses { get; init; }

        public string Heard { get; private set; } = "";

        public void OnLength(long length) => Heard += length;

        /// <summary>
        /// The length says how much of the array to read. Returning false refuses the data and ends
        /// the request with a DataError.
        /// </summary>
        public bool OnData(byte[] data, int length)
        {
            Heard += " " + Encoding.UTF8.GetString(data, 0, length);
            return !Refuses;
        }

        public void OnCompleted() => Heard += " done";
    }

    /// <summary>Reads one request and gives one answer; with none it keeps the caller waiting.</summary>
    private sealed class OneAnswerServer : IDisposable
    {
        /// <summary>
        /// Port 0 lets the system choose a free port, which Address reads back once the listener
        /// has started.
        /// </summary>
        private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
        /// <summary>
        /// Filled by the serving task. Tests read it after SendAndHold, when the server has already
        /// taken in the request up to its body.
        /// </summary>
        private readonly StringBuilder _heard = new();

        public OneAnswerServer(string? answer)
        {
            _listener.Start();
            // Runs beside the test, which would otherwise block itself waiting for its own
            // request. An exception in Serve stays in the task and does not fail the test.
            Task.Run(() => Serve(answer));
        }

        public string Address => "http://127.0.0.1:" + ((IPEndPoint)_listener.LocalEndpoint).Port;

        public string Heard => _heard.ToString();

        /// <summary>
        /// Set after the constructor has started the task, but read only after the first write,
        /// which needs a client to connect first.
        /// </summary>
        public bool RepeatsItself { get; init; }

        public void Dispose() => _listener.Dispose();

        private void Serve(string? answer)
        {
            using TcpClient client = _listener.AcceptTcpClient();
            using NetworkStream stream = client.GetStream();
            byte[] buffer = new byte[4096];
            // A request may come in several pieces, so they are gathered until the body is there.
            // With no answer to give, the loop ends when the client closes and Read returns 0.
            while (answer is null || !Heard.EndsWith("body"))
            {
                int count = stream.Read(buffer);
                if (count == 0)
                    return;

                _heard.Append(Encoding.ASCII.GetString(buffer, 0, count));
            }

            // An empty answer writes nothing, and leaving the method closes the connection. A
            // repeated one ends when the client hangs up and Write throws.
            do
                stream.Write(Encoding.ASCII.GetBytes(answer));
            while (RepeatsItself);
        }
    }
}
