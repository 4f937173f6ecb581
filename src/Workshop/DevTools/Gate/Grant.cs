/*
 * Issues and checks signed, expiring permissions bound to one application and one user. Sign
 * writes the claim and appends an ECDSA signature made with the private key; Holds needs only the
 * public part. Both build the first two lines through Holder, so a change to that format
 * invalidates grants already issued.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Velkit;

/// <summary>
/// Leave to use the developer tools: one line each for application, user, expiry and the signature over the three.
/// </summary>
public static class Grant
{
    public static ECDsa NewKey() => ECDsa.Create(ECCurve.NamedCurves.nistP256);

    public static string PublicPartOf(ECDsa key) => Convert.ToBase64String(key.ExportSubjectPublicKeyInfo());

    public static string Sign(ECDsa key, string appId, string userId, DateTime expiryUtc)
    {
        // Expiry is in whole seconds since the Unix epoch, fractions dropped. The subtraction
        // ignores the kind of a DateTime, so it must be in UTC.
        var claim = FormattableString.Invariant($"{Holder(appId, userId)}{(long)(expiryUtc - DateTime.UnixEpoch).TotalSeconds}");
        return $"{claim}\n{Convert.ToBase64String(key.SignData(Encoding.UTF8.GetBytes(claim), HashAlgorithmName.SHA256))}";
    }

    public static bool Holds(string grant, string publicKey, string appId, string userId, DateTime nowUtc)
    {
        // Built from the ids the caller expects, so a grant for another user or application fails
        // at the prefix.
        var holder = Holder(appId, userId);
        if (!grant.StartsWith(holder, StringComparison.Ordinal)
            || grant[holder.Length..].Split('\n') is not [var expiry, var signature])
        {
            return false;
        }

        // A grant is already over in the very second of its expiry.
        if (!long.TryParse(expiry, CultureInfo.InvariantCulture, out var seconds)
            || seconds <= (nowUtc - DateTime.UnixEpoch).TotalSeconds)
            return false;
        try
        {
            using var key = ECDsa.Create();
            key.ImportSubjectPublicKeyInfo(Convert.FromBase64String(publicKey), out _);
            // The prefix matched exactly, so holder plus expiry is the text that the signature
            // must cover.
            return key.VerifyData(
                Encoding.UTF8.GetBytes(holder + expiry), Convert.FromBase64String(signature), HashAlgorithmName.SHA256);
        }
        catch (Exception error) when (error is FormatException or CryptographicException)
        {
            return false;
        }
    }

    // Escaped, so that no id can pass for two lines.
    private static string Holder(string appId, string userId) =>
        $"{Uri.EscapeDataString(appId)}\n{Uri.EscapeDataString(userId)}\n";
}
