using System.Text;

namespace Viruzurive.Battle.Ai;

/// <summary>A log of how units decide. Each thread writes its own, and nothing until the log is enabled there.</summary>
public abstract class AiLogInfo
{
    private static readonly AiLogInfo disabled = new AiLogInfoDisabled();

    [ThreadStatic]
    private static AiLogInfo? instance;

    public static AiLogInfo Instance
    {
        get => instance ?? disabled;
        set => instance = value;
    }

    public StringBuilder sb { get; } = new();
    public abstract bool enabled { get; }

    public static void EnableLog() => Instance = new AiLogInfoEnabled();

    public static void DisableLog() => Instance = new AiLogInfoDisabled();

    public virtual string StringList(IEnumerable<string> texts) => "";

    public virtual void StartStringBuilder() { }

    public virtual void AppendLine() { }

    public virtual void AppendLine(string text) { }

    public virtual void Append(string text) { }
}
