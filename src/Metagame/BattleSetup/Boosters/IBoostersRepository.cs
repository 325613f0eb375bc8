using Viruzurive.Engine.Pictures;

namespace Viruzurive.Metagame.BattleSetup.Boosters;

public interface IBooster
{
    IBoosterIconResource iconResource { get; }
    string nameId { get; }
    BoosterType boosterType { get; }
    int price { get; }
    string currencyName { get; }

    /// <summary>The city level from which the booster can be had.</summary>
    int unlockLevel { get; }
    Vector4 glowColor { get; }
    string tooltipId { get; }
    float GetValueForLevel(int level);
}

/// <summary>All boosters. Each is known everywhere by its place in this list.</summary>
public interface IBoostersRepository
{
    int boostersTotal { get; }
    IBooster GetBoosterByIndex(int index);
}

public sealed class BoostersRepository : ObjectUnderProfiler, IBoostersRepository
{
    private readonly List<IBooster> boosters = [];

    public int boostersTotal => boosters.Count;

    public void AddBoosterInfo(IBooster booster) => boosters.Add(booster);

    public IBooster GetBoosterByIndex(int index) => boosters[index];
}

internal sealed class Booster(IBoosterConfig config, IBoosterIconResource iconResource) : IBooster
{
    public IBoosterIconResource iconResource { get; } = iconResource;
    public string nameId => config.nameId;
    public BoosterType boosterType => config.type;
    public int price => config.price;
    public string currencyName => config.currencyName;
    public int unlockLevel => config.unlockLevel;
    public Vector4 glowColor => config.glowColor;
    public string tooltipId => config.tooltipId;

    /// <summary>The booster's value at a city level: that of the first step in the list which the city has reached.</summary>
    public float GetValueForLevel(int level) => config.valuesPerLevel.FirstOrDefault(value => value.startLevel <= level)?.value ?? 0;
}

public interface IBoosterIconResource
{
    void ConnectToPortrait(IBoosterIconPortrait portrait);
}

public interface IBoosterIconPortrait
{
    T? GetIconRenderingComponent<T>()
        where T : class;
}

public sealed class SpriteBoosterIconResource(Sprite? sprite) : IBoosterIconResource
{
    public void ConnectToPortrait(IBoosterIconPortrait portrait)
    {
        if (portrait.GetIconRenderingComponent<Image>() is { } image)
            image.sprite = sprite;
    }
}
