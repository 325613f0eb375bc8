using System.Globalization;

namespace Viruzurive.Game.Tools.Memory;

/// <summary>Gives the garbage collector a quarter of a minute, then writes down what is still there.</summary>
public sealed class MemoryDump : Component
{
    private const float WaitSeconds = 15;

    public required ITextLabel waitText { get; init; }

    protected override void FirstFrame() => StartRoutine(Dump());

    private IEnumerator Dump()
    {
        float left = WaitSeconds;
        while (true)
        {
            GC.Collect();
            if (left <= 0)
                break;
            waitText.text = ((int)left).ToString(CultureInfo.InvariantCulture);
            yield return null;
            left -= world.time.delta;
        }
        SimpleMemoryProfiler.DumpMemoryState();
        waitText.text = "Check console!!!";
    }
}
