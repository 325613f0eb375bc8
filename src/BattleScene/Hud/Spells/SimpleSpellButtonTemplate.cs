/*
 * Builds the plain kind of spell button: SpellButtonParts makes what is seen, here without the
 * flashing lights, and a UiGameHudSpellSimple on the top object receives the costs, the icon and
 * the input.
 */
namespace Viruzurive.BattleScene.Hud.Spells;

internal sealed class SimpleSpellButtonTemplate : ViewTemplate<UiGameHudSpellSimple>
{
    public override string path => "Prefabs/UI/spell_template_simple";

    protected override SceneObject Build(Transform? parent)
    {
        SpellButtonParts parts = new(parent, flashes: false);
        parts.top.Add(
            new UiGameHudSpellSimple
            {
                wind = parts.wind,
                earth = parts.earth,
                fire = parts.fire,
                water = parts.water,
                icon = parts.icon,
                input = parts.input,
            }
        );
        return parts.top;
    }
}
