namespace Viruzurive.Metagame.BattleSetup;

/// <summary>The progress of a start that nobody watches.</summary>
public sealed class FakeProgressView : ObjectUnderProfiler, IProgressIndicator
{
    /// <summary>Never raised, so nobody is kept.</summary>
    public event Action<ILoadingHeroInfo> OnBecameVisible
    {
        add { }
        remove { }
    }

    public float progress { get; set; }

    public void Show() { }

    public void Hide() { }
}
