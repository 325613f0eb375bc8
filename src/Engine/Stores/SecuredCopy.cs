using Viruzurive.Common.Logging;
using Viruzurive.Common.Stores;

namespace Viruzurive.Engine.Stores;

/// <summary>A copy that the disk has really taken. Waiting for that takes longer than a frame, so another thread does it.</summary>
internal sealed class SecuredCopy(string path) : IThreadPoolWorkItem, IDisposable
{
    private readonly object gate = new();
    private byte[] waiting = [];
    private byte[] written = [];
    private int waitingLength;
    private int writtenLength;
    private bool running;

    /// <summary>Whether there is a secured copy. There is none before a game has saved something.</summary>
    public bool exists => File.Exists(path);

    /// <summary>Reads the copy. It is empty when there is no such file or the disk doesn't give it.</summary>
    public byte[] Read()
    {
        try
        {
            return File.Exists(path) ? HeldFile.Await(() => File.ReadAllBytes(path)) : [];
        }
        catch (Exception refused) when (refused is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"SecuredCopy.Read ~ cannot read [{path}]: {refused.Message}");
            return [];
        }
    }

    /// <summary>Hands a copy over to be written. While one is under way, only the newest of those that come waits.</summary>
    public void Write(ReadOnlySpan<byte> image)
    {
        lock (gate)
        {
            if (waiting.Length < image.Length)
                waiting = new byte[image.Length * 3 / 2];
            image.CopyTo(waiting);
            waitingLength = image.Length;
            if (running)
                return;
            running = true;
        }
        ThreadPool.UnsafeQueueUserWorkItem(this, false);
    }

    /// <summary>Waits until the last copy is on the disk.</summary>
    public void Dispose()
    {
        lock (gate)
            while (running)
                Monitor.Wait(gate);
    }

    void IThreadPoolWorkItem.Execute()
    {
        while (TakeWaiting())
            WriteThrough();
    }

    private bool TakeWaiting()
    {
        lock (gate)
        {
            (waiting, written) = (written, waiting);
            (waitingLength, writtenLength) = (0, waitingLength);
            running = writtenLength > 0;
            if (!running)
                Monitor.PulseAll(gate);
            return running;
        }
    }

    private void WriteThrough()
    {
        string next = path + ".new";
        try
        {
            using (FileStream file = new(next, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0))
            {
                file.Write(written, 0, writtenLength);
                file.Flush(flushToDisk: true);
            }
            HeldFile.Await(() => File.Move(next, path, true));
        }
        catch (Exception refused) when (refused is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"SecuredCopy.WriteThrough ~ no copy in [{path}]: {refused.Message}");
            Remove(next);
        }
    }

    // Removes a half-written copy: on a full disk it would take the room that the preferences need.
    private static void Remove(string half)
    {
        try
        {
            File.Delete(half);
        }
        catch (Exception refused) when (refused is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"SecuredCopy.Remove ~ [{half}] stays: {refused.Message}");
        }
    }
}
