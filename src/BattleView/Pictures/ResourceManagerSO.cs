namespace Viruzurive.BattleView.Pictures;

/// <summary>Which pictures and animated templates a battle shows for the names that its maps use.</summary>
public sealed record ResourceManagerSO
{
    /// <summary>Pictures of the battlefield by name.</summary>
    public required IReadOnlyList<Key> images { get; init; }

    /// <summary>Templates of decals that move.</summary>
    public required IReadOnlyList<Key> sceneObjects { get; init; }

    public static string? Find(IReadOnlyList<Key> list, string? name)
    {
        if (string.IsNullOrEmpty(name))
            return null;
        foreach (Key key in list)
            if (key.name == name)
                return key.value;
        return null;
    }

    public sealed record Key(string name, string value);
}
