using Viruzurive.Core.Lifetime;

namespace Viruzurive.BattleView.Touch;

/// <summary>Looks once a frame at those triggers on which a gesture is under way.</summary>
public sealed class InputTriggerBatch : ComponentUnderProfiler
{
    private readonly List<InputTrigger> awakeList = [];
    private readonly List<InputTrigger> releaseList = [];

    public void Register(InputTrigger trigger)
    {
        if (!awakeList.Contains(trigger))
            awakeList.Add(trigger);
    }

    public void Release(InputTrigger trigger) => awakeList.Remove(trigger);

    /// <summary>Does nothing; asking for the batch makes sure that there is one.</summary>
    public void Ping() { }

    protected override void LateFrame()
    {
        try
        {
            for (int i = 0; i < awakeList.Count; i++)
                if (awakeList[i] is { } trigger && (trigger.isDestroyed || trigger.ExternalUpdate()))
                    releaseList.Add(trigger);
        }
        catch (Exception fault)
        {
            Log.Error("InputTriggerBatch.LateFrame ~ a gesture's listener failed; all gestures under way are dropped", fault);
            awakeList.Clear();
        }
        for (int i = 0; i < releaseList.Count; i++)
            awakeList.Remove(releaseList[i]);
        releaseList.Clear();
    }
}
