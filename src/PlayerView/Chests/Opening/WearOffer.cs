/*
 * Fills the offer on the panel of a thing from a chest: a button with the head of a hero who can
 * wear it, or else a note that says why there is none. A click leads to PutOn, which looks for
 * room again, then either attaches the thing and notes the wearer or goes back to ShowOn for a new
 * answer.
 */
using System.Globalization;
using Viruzurive.Common.Texts;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.PlayerView.Heroes.Portraits;

namespace Viruzurive.PlayerView.Chests.Opening;

/// <summary>Offers to put on what has just come out of a chest. When nobody can wear it yet, it says from which level somebody can.</summary>
public sealed class WearOffer(IHeroesRepository heroes, IInventoryRepository things, IInventoryConnector connector)
{
    /// <summary>
    /// The cases go from the most useful answer to the least: a wearer now, a wearer at a later
    /// level, the present owner, and last a general reason. An unknown itemId leaves the panel as
    /// it was.
    /// </summary>
    public void ShowOn(LootboxItemPanel panel)
    {
        if (things.GetInventory(panel.itemId) is not { } thing)
            return;
        if (thing.FindWearer(heroes) is { } wearer)
        {
            // An avatar view from an earlier call is used again, since PutOn can call ShowOn a
            // second time for the same panel.
            wearer.avatarResource.ConnectToPortrait(
                panel.wearerHead.Find<ImageAvatarView>() ?? panel.wearerHead.sceneObject.Add(new ImageAvatarView())
            );
            panel.wearButton.sceneObject.active = true;
            // Assigned, not added, so a repeated offer replaces the wearer of the one before.
            panel.wearButton.clicked = () => PutOn(panel, thing, wearer);
        }
        else if (thing.FindNextWearer(heroes) is { } next)
            Note(
                panel,
                string.Format(
                    CultureInfo.InvariantCulture,
                    Localization.Loc("lootboxes/ID_WEARABLE_FROM"),
                    thing.FindWearingLevel(next),
                    Localization.Loc(next.shortNameId)
                )
            );
        else if (thing.userId.Length > 0 && heroes.GetHeroBy(thing.userId) is { } owner)
            Note(panel, Localization.Loc("lootboxes/ID_WORN_ALREADY").Replace("{0}", Localization.Loc(owner.shortNameId)));
        else
            Note(panel, Localization.Loc(thing.CanBeWorn(heroes) ? "lootboxes/ID_PLACE_TAKEN" : "lootboxes/ID_FOR_SOMEBODY_ELSE"));
    }

    private void PutOn(LootboxItemPanel panel, IInventory thing, IHero wearer)
    {
        // Hidden first, because ShowOn turns the button on again just when it finds another
        // wearer.
        panel.wearButton.sceneObject.active = false;
        if (wearer.FindRoomFor(thing) is not { } slot) // another thing from the same chest has taken the place
        {
            ShowOn(panel);
            return;
        }
        connector.AttachInventory(thing.id, wearer, slot);
        Note(panel, Localization.Loc("lootboxes/ID_WORN_BY").Replace("{0}", Localization.Loc(wearer.shortNameId)));
    }

    private static void Note(LootboxItemPanel panel, string text)
    {
        panel.wearNote.text = text;
        panel.wearNote.sceneObject.active = true;
    }
}
