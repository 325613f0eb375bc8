/*
 * Puts tokens on the free cells of a match's ground. GenerateTokens fixes the number of each kind
 * by weight and scatters them, while ReplaceEmptyTilesWithTokens draws a kind for each cell
 * separately. Both take their cells from FreeCells and end in Place. Chance comes from the match's
 * generator, so the number and order of draws affect whatever draws from it later.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Logging;

namespace Viruzurive.Battle.Rules.Maps;

/// <summary>Covers the field with tokens and fills it up again.</summary>
public sealed class MapGenerator : ObjectUnderProfiler
{
    private const string NoWeights = "wrong weight data!";

    /// <summary>How the tokens of the last battle were generated, for debugging.</summary>
    public string genInfo { get; private set; } = "";

    /// <summary>Shares the free cells among the map's kinds by their weights.</summary>
    public void GenerateTokens(Match match, bool placeNow)
    {
        TokenData[] kinds = [.. match.ground.genTokenData.Where(kind => kind.generate)];
        GroundCell[] cells = FreeCells(match);
        int[] counts = Share(kinds, cells.Length);
        genInfo = Describe(kinds, counts);
        // Without placing, only genInfo is renewed and no random number is drawn.
        if (!placeNow)
            return;

        // Shuffles by a random sort key, which takes one number per free cell even if all counts
        // are zero.
        Queue<GroundCell> shuffled = new(cells.OrderBy(_ => match.randomGenerator.Get(0, int.MaxValue)));
        // The count is tested before TryDequeue, or each kind would use up a cell without filling
        // it. A cell's own start token wins over the kind, yet still counts as one of that kind's.
        for (int kind = 0; kind < kinds.Length; kind++)
        for (int placed = 0; placed < counts[kind] && shuffled.TryDequeue(out GroundCell? cell); placed++)
            Place(match, cell, cell.startTokenId.Length > 0 ? cell.startTokenId : kinds[kind].id, nameof(GenerateTokens));
    }

    /// <summary>Lays a token on every free cell, drawn by the map's chances.</summary>
    public void ReplaceEmptyTilesWithTokens(Match match)
    {
        foreach (GroundCell cell in FreeCells(match))
            if (GetTokenByProbability(match) is { } kind)
                Place(match, cell, kind.id, nameof(ReplaceEmptyTilesWithTokens));
    }

    public TokenData? GetTokenByProbability(Match match)
    {
        float total = 0;
        TokenData? last = null;
        foreach (TokenData kind in match.ground.genTokenData)
        {
            if (!kind.refill)
                continue;
            total += kind.refillProbability;
            last = kind;
        }
        // Returns before drawing, so the generator does not advance.
        if (last is null)
        {
            Log.Error("token data list is empty! you need to select at least one token for refill");
            return null;
        }
        // With chances 1 and 3 the total is 4; a draw of 0.5 gives 2, which lies between 1 and 4
        // and picks the second kind. A draw exactly on a border matches no kind and falls to the
        // last one.
        float drawn = total * match.randomGenerator.Get(0f, 1f);
        float passed = 0;
        foreach (TokenData kind in match.ground.genTokenData)
        {
            if (!kind.refill)
                continue;
            bool isWithin = drawn > passed;
            passed += kind.refillProbability;
            if (isWithin && drawn < passed)
                return kind;
        }
        return last;
    }

    /// <summary>Forgets all tokens of the field at once.</summary>
    public void ClearTokens(Match match)
    {
        foreach (GroundCell cell in match.ground.cells)
            cell.SetToken(null);
    }

    /// <summary>
    /// The array is a snapshot, so placing tokens does not disturb a loop over it.
    /// </summary>
    private static GroundCell[] FreeCells(Match match) =>
        [.. match.ground.cells.Where(cell => cell.unit is null && cell.token is null && cell.CanContainToken)];

    private static int[] Share(TokenData[] kinds, int cells)
    {
        int[] counts = new int[kinds.Length];
        float smallest = kinds.Length == 0 ? 0 : kinds.Min(kind => kind.startingWeight);
        // Also covers an empty list, so counts[0] exists below. One weight of zero leaves all
        // counts at zero.
        if (Math.Abs(smallest) <= float.Epsilon)
            return counts;
        float parts = kinds.Sum(kind => kind.startingWeight / smallest);
        // Ten cells with weights 1 and 3 give 2.5 and 7.5, rounded to 2 and 8. Three equal weights
        // give 3 each, and the first kind then gets the tenth cell.
        for (int i = 0; i < counts.Length; i++)
            counts[i] = (int)MathF.Round(cells / parts * (kinds[i].startingWeight / smallest), MidpointRounding.ToEven);
        counts[0] -= counts.Sum() - cells; // rounding must not lose or invent a cell
        return counts;
    }

    private static string Describe(TokenData[] kinds, int[] counts)
    {
        // The same test as in Share, so this text goes with counts that are all zero.
        if (kinds.Length == 0 || Math.Abs(kinds.Min(kind => kind.startingWeight)) <= float.Epsilon)
            return NoWeights;
        IEnumerable<string> lines = kinds.Select((kind, i) => $" #token: {i} ({kind.id}) = {counts[i]},\n");
        return $"Token #gen: {kinds.Length}\n{string.Concat(lines)} sum({counts.Sum()})";
    }

    private static void Place(Match match, GroundCell cell, string id, string asker)
    {
        // An unknown id is logged and leaves its cell empty; the other cells are still filled.
        if (GameService.TokenManager.GetById(id) is { } kind)
            match.CreateToken(kind).SetPos(cell.pos);
        else
            Log.Error($"{asker} ~ unable to find token [{id}]");
    }
}
