using Viruzurive.Art.Baking;
using Viruzurive.Art.Icons;
using Viruzurive.Art.Windows;

namespace Viruzurive.Art.Equipment;

/// <summary>All that heroes wear, and a frame for each rarity.</summary>
public static class EquipmentBook
{
    private const float Size = 100;

    public static readonly IReadOnlyList<Artwork> All =
    [
        .. PortraitFrames.RarityFrames("ORDINARY", "RARE", "EPIC", "MYTHICAL"),
        .. Of("hat", "candle_hat", "nest_helmet", "bee_veil", "lighthouse_nightcap", "postscript_hat", "fishing_crown"),
        .. Of("mail", "rain_barrel", "tea_cosy", "cork_waistcoat", "baking_trays", "reversible_coat", "armour_that_fits"),
        .. Of("weapon", "toll_bar", "royal_rake", "capital_quill", "bridge_needle", "patient_harpoon", "mint_hammer"),
        .. Of("second weapon", "cauldron_lid", "letterbox_door", "three_storey_lunch", "folding_shade", "mayors_chair", "missing_door"),
        .. Of("amulet", "turnip_medal", "horde_spoon", "wind_on_a_string", "two_kings_coin", "wrong_star", "grey_sock"),
        .. Of("belt", "postmans_belt", "clothes_line", "camel_girth", "lorenz_tape", "tavern_belt", "spare_keys"),
        .. Of("ring", "bettinas_thimble", "bread_ring", "curtain_ring", "kings_signet", "smallest_ice_hole", "gate_knocker"),
    ];

    private static IEnumerable<Artwork> Of(string kind, params string[] names) => names.Select(name => IconBook.Draw(ThingIcons.All, kind, name, Size));
}
