using System.Collections;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Logging;
using Viruzurive.Common.Routines;

namespace Viruzurive.Battle.Simulation;

/// <summary>Work on a thread of its own, which gives way to the frame loop. However it ends, it is done then.</summary>
public abstract class ThreadedJob : ObjectUnderProfiler
{
    private const int Nicer = 10;

    /// <summary>Whoever lives on the calling thread has started so many that still run.</summary>
    [ThreadStatic]
    private static StrongBox<int>? ownJobs;

    private readonly Lock m_Handle = new();
    private bool m_IsDone;

    /// <summary>Somebody works for the caller on another core. Who passes time without a window lets him.</summary>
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

    /// <summary>What ended the work before its time. To be read when it is done.</summary>
    public Exception? error { get; private set; }

    /// <summary>The work shall end at its next step, and nothing more may come of it.</summary>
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
        // There the runtime's own priorities change nothing.
        if (OperatingSystem.IsLinux())
            _ = SetPriority(which: 0, who: 0, Nicer);
        else
            Thread.CurrentThread.Priority = ThreadPriority.BelowNormal;
    }

    /// <summary>Of a process in name, but of the calling thread in fact when both are 0.</summary>
    [DllImport("libc", EntryPoint = "setpriority")]
    private static extern int SetPriority(int which, int who, int priority);
}
