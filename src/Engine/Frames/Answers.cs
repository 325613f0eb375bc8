using Viruzurive.Common.Logging;

namespace Viruzurive.Engine.Frames;

/// <summary>
/// Answers of loads and services. They come on the main thread in the next step, in the order in which they were posted, never within the
/// call. Any thread may post.
/// </summary>
public sealed class Answers
{
    /// <summary>Raised when an answer has thrown an exception: code that waits for its result would otherwise wait for ever.</summary>
    public event Action<Exception>? OnFailed;

    private readonly Lock gate = new();
    private List<Action> waiting = [];
    private List<Action> running = [];

    /// <summary>
    /// Whether each step waits for all work on other threads. For tests that step faster than the clock: the answers then always come in
    /// the next step, and each run is the same.
    /// </summary>
    internal bool waitsForWork { get; set; }

    public void Post(Action answer)
    {
        lock (gate)
            waiting.Add(answer);
    }

    /// <summary>Does the work on another thread, and answers after it.</summary>
    public void PostAfter(Action work, Action answer)
    {
        if (waitsForWork)
            WorkAndAnswer(null);
        else
            ThreadPool.QueueUserWorkItem(WorkAndAnswer);

        void WorkAndAnswer(object? _)
        {
            work();
            Post(answer);
        }
    }

    internal void Run()
    {
        lock (gate)
        {
            if (waiting.Count == 0)
                return;
            (waiting, running) = (running, waiting);
        }
        foreach (Action answer in running)
            try
            {
                answer();
            }
            catch (Exception fault)
            {
                Log.Error("Answers.Run ~ an answer failed", fault);
                OnFailed?.Invoke(fault);
            }
        running.Clear();
    }
}
