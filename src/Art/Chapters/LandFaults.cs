/*
 * Checks an author's land in stages and yields each fault as a field and a reason while the caller
 * enumerates. Find stops early when the province count is wrong or FindPlaceFaults reports
 * malformed numbers, since later checks index by province and build a LandPlan from those numbers.
 * It then compares the plan with the neighbours the rules know, and looks at roads, rivers and
 * ships. LookFault turns the exception for a wrong look or ground into such a fault.
 */
using Viruzurive.Art.Chapters.Geometry;
using Viruzurive.Art.Chapters.Landmarks;
using Viruzurive.Common.Json;

namespace Viruzurive.Art.Chapters;

/// <summary>What an author of land can get wrong.</summary>
public static class LandFaults
{
    private const float LandmarkRoom = 60;

    /// <param name="neighbours">The neighbours of each province, as the rules know them.</param>
    /// <returns>The faulty fields of the land, each with a reason: together they read as one sentence.</returns>
    public static IEnumerable<(string Field, string Reason)> Find(ChapterLand land, IReadOnlyList<IReadOnlyCollection<int>> neighbours)
    {
        if (land.provinces.Length != neighbours.Count)
        {
            yield return ("provinces", $"has {land.provinces.Length}, and there are {neighbours.Count} in provinces_config.json.");
            yield break;
        }
        // A wrong look is reported without ending the search, as the checks below read no colours.
        if (LookFault(land) is { } look)
            yield return look;
        (string, string)[] places = [.. FindPlaceFaults(land)];
        foreach ((string, string) fault in places)
            yield return fault;
        if (places.Length > 0)
            yield break; // nothing can be drawn of them
        LandPlan plan = new(land);
        foreach (ProvinceShape province in plan.Provinces)
        {
            (string field, LandProvince site) = ($"provinces[{province.Id}]", land.provinces[province.Id]);
            // The site is tested first, so the landmark's foot is judged once the site itself is
            // in place.
            if (!province.Contains(site.Site))
                yield return (field, "doesn't lie in its own land: others push it away.");
            else if (!province.Contains(site.Foot) || province.DistanceToBorder(site.Foot) < LandmarkRoom)
                yield return ($"{field}.aside", "puts the landmark outside of its land, or on its border.");
            if (site.landmark.Length > 0 && Landmark.Find(site.landmark) is null)
                yield return ($"{field}.landmark", $"is '{site.landmark}', which nobody has drawn.");
            // The two differences run in opposite directions: rules with 1 and 2 against drawn
            // borders with 2 and 3 report 1 as lost and 3 as wrong.
            foreach (int lost in neighbours[province.Id].Except(province.Neighbours))
                yield return (field, $"has no border with {lost}, as it should.");
            foreach (int wrong in province.Neighbours.Except(neighbours[province.Id]))
                yield return (field, $"has a border with {wrong}, and shouldn't.");
        }
        // The first id is checked for range before it is used as an index; the second needs no
        // such check, since it must be among the first one's neighbours.
        foreach (
            (string field, int[] pair) in land
                .roads.Select((pair, i) => ($"roads[{i}]", pair))
                .Concat(land.rivers.SelectMany((river, i) => river.along.Select((pair, k) => ($"rivers[{i}].along[{k}]", pair))))
        )
            if (pair is not [var a, var b] || a < 0 || a >= neighbours.Count || !neighbours[a].Contains(b))
                yield return (field, "must name two provinces that touch each other.");
        for (int i = 0; i < land.ships.Length; i++)
            if (land.ships[i] is not [var x, var y] || plan.IsLand(new(x, y)))
                yield return ($"ships[{i}]", "must be a place at sea.");
    }

    private static IEnumerable<(string, string)> FindPlaceFaults(ChapterLand land)
    {
        // An aside may be missing, but one that is there needs exactly two numbers.
        for (int i = 0; i < land.provinces.Length; i++)
            if (land.provinces[i].aside is not (null or [_, _]))
                yield return ($"provinces[{i}].aside", "must be two numbers.");
        foreach ((string list, LandPart[] parts) in new[] { ("separators", land.separators), ("around", land.around) })
            for (int i = 0; i < parts.Length; i++)
            for (int k = 0; k < parts[i].points.Length; k++)
                if (parts[i].points[k] is not [_, _, _])
                    yield return ($"{list}[{i}].points[{k}]", "must be three numbers.");
    }

    private static (string, string)? LookFault(ChapterLand land)
    {
        try
        {
            LandLook look = LandLook.Get(land.look);
            foreach (LandProvince province in land.provinces)
                look.GroundOf(province);
            return null;
        }
        catch (ContentException wrong)
        {
            // The field is empty because the message names it already. The first wrong ground ends
            // the loop, so a land with several shows one at a time.
            return ("", wrong.Message);
        }
    }
}
