/*
 * A package and the moment from which its time is counted.
 */
namespace Pelorin;

public readonly record struct StarterPackageOffer(string StarterPackageId, DateTime FirstTimeOffered);
