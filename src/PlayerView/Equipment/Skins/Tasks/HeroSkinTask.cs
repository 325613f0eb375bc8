using System.Globalization;
using Viruzurive.BattleScene.Skins;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Device;
using Viruzurive.Player.Heroes.Equipment.Skins;

namespace Viruzurive.PlayerView.Equipment.Skins.Tasks;

/// <summary>A task that earns a skin. When it is complete, the skin waits to be taken.</summary>
public interface IHeroSkinTask
{
    event Action<IHeroSkinTask>? OnChanged;
    string taskId { get; }
    string locId { get; }
    int maxCount { get; }
    int gold { get; }
    int curentCount { get; }
    bool isCompleted { get; }

    /// <summary>The id of the skin that the task earns.</summary>
    string reward { get; }
    bool sameSpells { get; }
    void OnEvent(IHeroSkinEvent? ev);
    void Load(HeroSkinTaskContent data);

    /// <summary>Reports that something other than the count has changed and must be saved.</summary>
    void Changed();

    /// <summary>Adds one to the count.</summary>
    void Complete();
    void TotalComplete();
    HeroSkinTaskContent Save();
    string CreateDesc(IInterpreter interpreter);
}

/// <summary>Counts nothing by itself; kinds of tasks derive from it.</summary>
public class HeroSkinTask(HeroSkinParametersConfig.Record record) : IHeroSkinTask
{
    protected const string Custom = "{[CUSTOM]}";

    public event Action<IHeroSkinTask>? OnChanged;

    protected HeroSkinParametersConfig.Record asked { get; } = record;

    public string taskId => asked.task_id;
    public string rewardHero => asked.reward;
    public string reward => rewardHero;
    public string locId => asked.loc_id;
    public string customUnlockId => asked.custom_unlock_id;
    public int maxCount => asked.number;
    public int gold => asked.gold;
    public bool sameSpells => asked.same_spells;
    public int curentCount { get; protected set; }
    public bool isCompleted => curentCount >= maxCount;
    protected virtual string currentCountKeyForContent => "c";

    public virtual void OnEvent(IHeroSkinEvent? ev) { }

    public void Changed() => OnChanged?.Invoke(this);

    public void Complete()
    {
        curentCount++;
        Changed();
    }

    public void TotalComplete()
    {
        curentCount = maxCount;
        Changed();
    }

    public virtual void Load(HeroSkinTaskContent data) => curentCount = data.ReadInt(currentCountKeyForContent);

    public virtual HeroSkinTaskContent Save()
    {
        HeroSkinTaskContent content = new();
        content.WriteInt(currentCountKeyForContent, curentCount);
        return content;
    }

    public string CreateDesc(IInterpreter interpreter) =>
        customUnlockId.Length > 0 ? interpreter.Translate(customUnlockId) : CreateDescInternal(interpreter);

    protected virtual string CreateDescInternal(IInterpreter interpreter) =>
        SubCreateDesc(DescribeCount(interpreter.Translate("skins/" + taskId)), interpreter);

    /// <summary>Says how often the task has to be done, and how far the player is. Tasks that aren't counted have no place for it.</summary>
    protected string DescribeCount(string text)
    {
        if (!text.Contains("{[VALUE]", StringComparison.Ordinal))
            return text;
        string count = maxCount.ToString(CultureInfo.InvariantCulture);
        return string.Create(CultureInfo.InvariantCulture, $"{TextValues.Fill(text, "{[VALUE]}", count)} ({curentCount}/{maxCount})");
    }

    protected virtual string SubCreateDesc(string src, IInterpreter interpreter) => src;

    /// <returns>The number, or 0 when the text isn't one.</returns>
    protected static int Read(string number) =>
        int.TryParse(number, NumberStyles.Integer, CultureInfo.InvariantCulture, out int value) ? value : 0;
}
