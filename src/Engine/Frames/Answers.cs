using Viruzurive.Common.Logging;

namespace Viruzurive.Engine.Frames;

/// <summary>
/// Answers of loads and services. They come on the main thread in the next step, in the order in which they were posted, never within the call.
/// Any thread may post.
/// </summary>
public sealed class Answers
{
    /// <summary>An answer has thrown this. Whoever waits for what it should have brought would wait for ever.</summary>
    public event Action<Exception>? OnFailed;

    private readonly Lock gate = new();
    private List<Action> waiting = [];
    private List<Action> running = [];

    public void Post(Action answer)
    {
        lock (gate) waiting.Add(answer);
    }

    internal void Run()
    {
        lock (gate)
        {
            if (waiting.Count == 0) return;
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
