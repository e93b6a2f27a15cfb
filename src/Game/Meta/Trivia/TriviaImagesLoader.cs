/*
 * Keeps the question and answer sprites of one trivia question, each held by its own Picture.
 * TryToLoadImagesFor drops what the previous question left and then asks the cache for both
 * images. A sprite arrives either at once from the cache or later through ReceiveResult, so
 * callers poll IsImagesReady. Init must run before the first question that has two images, because
 * loading uses the cache it resolves.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Backend.Records.Trivia;
using Tilewind.Content.Images;

namespace Tilewind.Meta.Trivia;

/// <summary>Fetches the two pictures of one question at a time through the image cache.</summary>
public sealed class TriviaImagesLoader
{
    private const string ContentTag = "DailyTrivia";

    private readonly Picture _question = new("question");
    private readonly Picture _answer = new("answer");
    private ImageContentCacheSystem _cache = null!;

    /// <summary>The question whose pictures are loaded or loading.</summary>
    public TriviaData CurrentTriviaData { get; private set; }

    public Sprite? QuestionImage => _question.Sprite;

    public Sprite? AnswerImage => _answer.Sprite;

    /// <summary>
    /// Stays false for a question with no images or only one, since neither is then requested, and
    /// after a failed load.
    /// </summary>
    public bool IsImagesReady => QuestionImage is not null && AnswerImage is not null;

    public void Init(IContext context) => _cache = context.Resolve<ImageContentCacheSystem>();

    /// <summary>Starts loading. Does nothing for the current question, even if its pictures failed to load.</summary>
    public void TryToLoadImagesFor(TriviaData trivia)
    {
        // Reset puts the default value back, so the same question can be loaded again after it.
        if (trivia.Uid == CurrentTriviaData.Uid)
            return;

        CurrentTriviaData = trivia;
        _question.MakeWayFor(trivia.Uid);
        _answer.MakeWayFor(trivia.Uid);
        if (trivia is { QuestionImageURL: { Length: > 0 } questionUrl, AnswerImageURL: { Length: > 0 } answerUrl })
        {
            _question.Load(_cache, questionUrl, trivia.Uid);
            _answer.Load(_cache, answerUrl, trivia.Uid);
        }
        else if (!string.IsNullOrEmpty(trivia.QuestionImageURL) || !string.IsNullOrEmpty(trivia.AnswerImageURL))
        {
            QzvDebug.LogError(
                LogCat.General,
                $"{trivia.Uid} trivia has image only for question or answer. Currently supported only 2 images or 0");
        }
    }

    public void Reset()
    {
        CurrentTriviaData = default;
        _question.Clear();
        _answer.Clear();
    }

    /// <summary>One of the two pictures, and the task that loads it.</summary>
    private sealed class Picture(string side) : IContentResultReciever
    {
        private ContentTask? _task;
        private string? _triviaUid;

        public Sprite? Sprite { get; private set; }

        public void Load(ImageContentCacheSystem cache, string url, string? triviaUid)
        {
            _triviaUid = triviaUid;
            // The out argument overwrites the task field, so an earlier task must already be
            // unsubscribed, which MakeWayFor does.
            if (cache.TryGetCachedSprite(url, ContentTag, out Sprite? cached, out _task))
                Sprite = cached;

            _task?.AddReceiver(this);
            _task?.AddErrorHandler(OnError);
        }

        public void MakeWayFor(string? triviaUid)
        {
            // A task is left here only while a load is unfinished. The uid logged is that of the
            // new question, not of the interrupted one.
            if (_task is not null)
                QzvDebug.LogError(LogCat.General, $"Overriding of {side} loader for trivia: {triviaUid}");

            Clear();
        }

        public void Clear()
        {
            Sprite = null;
            Unsubscribe();
        }

        public void ReceiveResult(IContentResult? result)
        {
            // Forgetting the finished task keeps the next question from being reported as
            // overriding it.
            _task = null;
            // A null result or one that is no sprite leaves the picture empty.
            Sprite = (result as ISpriteResult)?.Sprite;
        }

        public void Unsubscribe()
        {
            _task?.RemoveReceiver(this);
            _task?.RemoveErrorHandler(OnError);
            _task = null;
        }

        private void OnError(string error)
        {
            // Sprite stays null, and the cleared task lets the next question start without an
            // override error.
            Unsubscribe();
            QzvDebug.LogError(LogCat.General, $"Tried to load {side} image for trivia {_triviaUid}, {error}");
        }
    }
}
