/*
 * Keeps an editable list of token kinds, copied from the given collection, and finds them by id,
 * where the first match wins.
 */
using Viruzurive.Common.Lifetime;

namespace Viruzurive.Battle.Rules.Config;

public sealed class TokenManager(IEnumerable<TokenProperties> tokens) : ObjectUnderProfiler
{
    public readonly List<TokenProperties> tokens = [.. tokens];

    public TokenProperties? GetById(string id)
    {
        foreach (TokenProperties token in tokens)
            if (token.id == id)
                return token;
        return null;
    }

    public void AddNew(TokenProperties? token)
    {
        if (token is not null)
            tokens.Add(token);
    }

    /// <summary>
    /// Removes the first equal record. Equality includes the resources list, which arrays and lists
    /// compare by reference.
    /// </summary>
    public void Delete(TokenProperties? token)
    {
        if (token is not null)
            tokens.Remove(token);
    }
}
