using Viruzurive.Battle.Rules.Maps;

namespace Viruzurive.Metagame.BattleSetup.Sounds;

/// <summary>Sets of sounds that some fighters need, loaded one after the other and put away together.</summary>
public abstract class SoundSetsLoading(IGameServicesProvider servicesProvider, ComponentLocator folder) : ObjectUnderProfiler
{
    private readonly List<SoundGroupCreator> loadedCreators = [];
    private int runs;

    protected ComponentLocator folder { get; } = folder;

    public IEnumerator Perform(LevelConfig level)
    {
        int run = ++runs;
        IAssetsProvider assets = servicesProvider.Require<IAssetsProvider>(folder.bundle);
        foreach (string name in Names(level).Distinct().ToArray())
        {
            // The fighters may have changed, or the battle may be over, before all their sounds are there.
            if (run != runs)
                yield break;
            bool isLoading = true;
            new PrefabLoader<SoundGroupCreator>(folder.path + name, assets).Load(template =>
            {
                if (template is null)
                    ReportMissing(name);
                else if (run == runs)
                    loadedCreators.Add(template.Instantiate());
                isLoading = false;
            });
            while (isLoading)
                yield return null;
        }
    }

    public void Release()
    {
        runs++;
        foreach (SoundGroupCreator creator in loadedCreators)
            creator.Release();
        loadedCreators.Clear();
    }

    /// <summary>The names of the sets in the order in which they are loaded. One that comes twice is loaded once.</summary>
    protected abstract IEnumerable<string> Names(LevelConfig level);

    protected virtual void ReportMissing(string name) { }
}
