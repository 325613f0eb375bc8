namespace Viruzurive.Metagame.BattleSetup;

/// <summary>Stands in for the loading bar where nobody watches.</summary>
public sealed class FakeProgressView : ObjectUnderProfiler, IProgressIndicator
{
    /// <summary>This event is never raised, so listeners aren't stored.</summary>
    public event Action<ILoadingHeroInfo> OnBecameVisible
    {
        add { }
        remove { }
    }

    public float progress { get; set; }

    public void Show() { }

    public void Hide() { }
}
