using System.Diagnostics.CodeAnalysis;

namespace Vostrel.Quorvath.Extensions;

/// <summary>Looks something up; the result counts only where it says yes.</summary>
public delegate bool TryFindDelegate<in TKey, TOut>(TKey key, [MaybeNullWhen(false)] out TOut result);
