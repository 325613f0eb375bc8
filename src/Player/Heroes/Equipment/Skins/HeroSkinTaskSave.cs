namespace Viruzurive.Player.Heroes.Equipment.Skins;

/// <summary>An entry of the list in which all tasks were once saved together.</summary>
public sealed class HeroSkinTaskSave
{
    public string id = "";
    public Dictionary<string, string>? data;

    public HeroSkinTaskContent Extract() => new() { d = data };
}
