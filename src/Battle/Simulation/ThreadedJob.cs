using System.Collections;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Logging;
using Viruzurive.Common.Routines;

namespace Viruzurive.Battle.Simulation;

/// <summary>
/// Work on a thread of its own, with a lower priority than the frame loop. <see cref="IsDone"/> is set however the work ends.
/// </summary>
public abstract class ThreadedJob : ObjectUnderProfiler
{
    private const int Nicer = 10;

    /// <summary>How many jobs that this thread has started are still running.</summary>
    [ThreadStatic]
    private static StrongBox<int>? ownJobs;

    private readonly Lock m_Handle = new();
    private bool m_IsDone;

    /// <summary>
    /// Whether a job started by the calling thread is still running. Code that simulates time without a window waits for it.
    /// </summary>
    public static bool isAnyRunning => ownJobs is { } jobs && Volatile.Read(ref jobs.Value) > 0;

    public bool IsDone
    {
        get
        {
            lock (m_Handle)
                return m_IsDone;
        }
        private set
        {
            lock (m_Handle)
                m_IsDone = value;
        }
    }

    /// <summary>The exception that ended the work before its time. Read it only when the job is done.</summary>
    public Exception? error { get; private set; }

    /// <summary>Whether the work was told to end at its next step. Nothing more may come of it then.</summary>
    protected bool isAborted => Volatile.Read(ref aborted);
    private bool aborted;

    public virtual void Start()
    {
        StrongBox<int> jobs = ownJobs ??= new();
        Interlocked.Increment(ref jobs.Value);
        new Thread(() => Run(jobs)) { IsBackground = true, Name = GetType().Name }.Start();
    }

    public virtual void Abort() => Volatile.Write(ref aborted, true);

    public IEnumerator WaitFor() => WorkTime.Until(() => IsDone);

    protected abstract void ThreadFunction();

    private void Run(StrongBox<int> jobs)
    {
        try
        {
            GiveWay();
            ThreadFunction();
        }
        catch (Exception fault)
        {
            error = fault;
            Log.Error($"{GetType().Name}.Run ~ the job has failed", fault);
        }
        finally
        {
            IsDone = true;
            Interlocked.Decrement(ref jobs.Value);
        }
    }

    private static void GiveWay()
    {
        // On Linux the runtime's own thread priorities have no effect.
        if (OperatingSystem.IsLinux())
            _ = SetPriority(which: 0, who: 0, Nicer);
        else
            Thread.CurrentThread.Priority = ThreadPriority.BelowNormal;
    }

    /// <summary>
    /// Sets the priority of a process by its documentation; when the first two arguments are 0, Linux applies it to the calling thread
    /// only.
    /// </summary>
    [DllImport("libc", EntryPoint = "setpriority")]
    private static extern int SetPriority(int which, int who, int priority);
}
