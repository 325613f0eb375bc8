namespace Viruzurive.Player.Rewards;

/// <summary>Heroes of a reward, each once with the highest level that he was added with.</summary>
public interface IHeroesPresent
{
    int heroesTotal { get; }
    string GetHeroIdAt(int index);
    int GetHeroLevelAt(int index);
}

public sealed class HeroesPresent : ObjectUnderProfiler, IHeroesPresent
{
    private readonly OrderedDictionary<string, int> levels = new(StringComparer.Ordinal);

    public int heroesTotal => levels.Count;

    public void AddHero(string id, int level) => levels[id] = levels.TryGetValue(id, out int known) ? Math.Max(known, level) : level;

    public string GetHeroIdAt(int index) => levels.GetAt(index).Key;

    public int GetHeroLevelAt(int index) => levels.GetAt(index).Value;
}
