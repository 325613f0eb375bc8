namespace Viruzurive.BattleView;

/// <summary>
/// A share of the loading bar for a piece of work. It is divided further as the work is, and no piece ever takes more than its share.
/// </summary>
public sealed class GameFlowBattleLoaderHelper : ObjectUnderProfiler
{
    private readonly IProgressIndicator? progress;
    private float totalTime;
    private float stepTime;

    /// <summary>Creates a helper for a battle that loads without a loading bar.</summary>
    public GameFlowBattleLoaderHelper() { }

    public GameFlowBattleLoaderHelper(IProgressIndicator? progress, float totalTime)
    {
        this.progress = progress;
        this.totalTime = stepTime = totalTime;
    }

    public bool isValid => progress is not null;
    public float TimeLeft => progress is null ? 1 : Math.Max(0, 1 - progress.progress);

    /// <summary>Hands out a part of this share, for a piece of the work.</summary>
    public GameFlowBattleLoaderHelper GetPart(float w) => new(progress, totalTime * w);

    public void SetSteps(int count) => stepTime = totalTime / Math.Max(1, count);

    public void DoStep()
    {
        if (progress is null)
            return;
        float step = Math.Min(stepTime, totalTime);
        progress.progress += step;
        totalTime -= step;
    }
}
